namespace Festoria;

/// <summary>The packs that the table of the sales can name. A server may send the numbers.</summary>
public enum IAP_item_details
{
    Beginners_Pack = 0, Yummy_Pack = 1, Crispy_Pack = 2,
    Gems_150 = 3, Gems_500 = 4, Gems_1000 = 5, Gems_2000 = 6, Gems_8000 = 7,
    Delicious_Pack = 8, Hot_Pack = 9, Jumbo_Pack = 10, Mega_Pack = 11,
    Most_Popular = 12, // 4000 gems
    Starter_Pack = 13, Christmas_Pack_01 = 14, Christmas_Pack_02 = 15,
    CustomerToken_Special = 16, CustomerToken_Luxury = 17, CustomerToken_200 = 18, CustomerToken_500 = 19, CustomerToken_1000 = 20, CustomerToken_2500 = 21,
    Mega_Pack_Dis = 22,
}
