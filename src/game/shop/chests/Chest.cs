using Festoria.Engine;

namespace Festoria;

/// <summary>A chest of tickets. Guests leave its tickets; a hundred of them open it, and a new one takes its place.</summary>
/// <param name="Ticket">What opens it.</param>
/// <param name="First">How many tickets of the next better chest are in it. The best chest holds boosters instead.</param>
public sealed record Chest(string Name, Phrase Title, Phrase TicketName, Items Ticket, Items? Next, Between First, Between Gems, Between Boosters)
{
    /// <summary>The tickets that a chest takes, and those that a guest leaves at once.</summary>
    public const int Price = 100, Found = 3;
    private const int Near = 80;
    private const string KnownKey = "ChestsExplained", SeenKey = "TicketsExplained";

    private static readonly Items[] rewaredItems =
    [
        Items.INSTA_COOK_BOOSTER, Items.DOUBLE_COINS, Items.NO_FOOD_BURN_BUSTER, Items.AUTO_SERVE, Items.LOLIPOP,
        Items.MEGIC_SERVE, Items.SECOND_CHANCE, Items.ADDMORE_TIME, Items.ADDMORE_CUSTOMER,
    ];

    public static readonly Chest[] All =
    [
        new("Common", "Common chest", "Common tickets", Items.COMMONTOKEN, Items.RARETOKEN, new(3, 6), new(10, 20), new(1, 1)),
        new("Rare", "Rare chest", "Rare tickets", Items.RARETOKEN, Items.EPICTOKEN, new(5, 10), new(40, 80), new(2, 2)),
        new("Epic", "Epic chest", "Epic tickets", Items.EPICTOKEN, Items.LEGENDARYTOKEN, new(5, 10), new(120, 200), new(3, 3)),
        new("Legendary", "Legendary chest", "Legendary tickets", Items.LEGENDARYTOKEN, null, new(5, 5), new(400, 600), new(5, 5)),
    ];

    /// <summary>How many of its tickets the player has.</summary>
    public int Tickets => PlayerManager.instance[Ticket];
    public bool IsFull => Tickets >= Price;
    /// <summary>What the names of its pictures end with.</summary>
    public string Look => Name.ToLowerInvariant();

    /// <summary>What tickets are for.</summary>
    public static Phrase Meaning => $"{Price} tickets open a chest";

    /// <summary>Tells the player what tickets are for when he gets his first, and once more when a chest is near.</summary>
    /// <returns>None when he knows.</returns>
    public Phrase? Introduce()
    {
        if (IsNew(SeenKey)) return Meaning;
        if (Tickets < Near || !IsNew(KnownKey)) return null;
        return IsFull ? (Phrase)$"<ticket/{Look}> A chest is full! Open it on the map" : $"<ticket/{Look}> {Price - Tickets} more tickets open a chest on the map";
    }

    private static bool IsNew(string key)
    {
        var memory = PlayerManager.instance.World.Preferences;
        if (memory.Has(key)) return false;
        memory.SetInt(key, 1);
        return true;
    }

    /// <summary>Takes the tickets and shows what is in the chest. From that frame on it belongs to the player, also when he never takes it out.</summary>
    public void Open()
    {
        if (!IsFull) return;
        var chance = PlayerManager.instance.World.Random;
        PlayerManager.instance[Ticket] -= Price;
        ListOfItem[] content = [new(Next ?? AnyBooster(), First.Draw(chance)), new(Items.GEMS, Gems.Draw(chance)), new(AnyBooster(), Boosters.Draw(chance))];
        RewardManager.instance.ShowRewaredPack(new(content, $"chest/{Look}-"), Title);
        AnalyticsManager.instance.LogEventWithProgress("festoria_chestbox_giftbox_open", ("Rarity", Name + "Box"));

        Items AnyBooster() => rewaredItems[chance.Next(rewaredItems.Length)];
    }
}

/// <summary>A number that chance draws. Both ends can come.</summary>
public sealed record Between(int Least, int Most)
{
    public int Draw(Random chance) => chance.Next(Least, Most + 1);
}
