namespace Festoria;

// The counters. Each change is saved and then told to all who show it.
public sealed partial class PlayerManager
{
    /// <summary>Gems.</summary>
    public int PrimaryCurrency { get => consumbaleData.pc; set => Set(ref consumbaleData.pc, value, EventManager.RaiseOnPCChanged); }
    /// <summary>Coins.</summary>
    public int SecondaryCurrency { get => consumbaleData.sc; set => Set(ref consumbaleData.sc, value, EventManager.RaiseOnSCChanged); }
    public int PiggyGems { get => playerData.piggyGems; set => Set(ref playerData.piggyGems, value); }

    public int Lolipop
    {
        get => consumbaleData.lolipop;
        set
        {
            DataManager.instance.SetIntPrefData(Constants.CURRENT_LOLIPOP_AMOUNT, value);
            Set(ref consumbaleData.lolipop, value, static _ => EventManager.RaiseOnLilopopAmountChange());
        }
    }

    public int LolipopStorage { get => consumbaleData.lolipopStorage; set => Set(ref consumbaleData.lolipopStorage, value); }

    // Boosters
    public int Dazzlers { get => consumbaleData.dazzlers; set => Set(ref consumbaleData.dazzlers, value, EventManager.RaiseOnDazzlersChanged); }
    public int Extra30Seconds { get => consumbaleData.extra30Secs; set => Set(ref consumbaleData.extra30Secs, value); }
    public int Extra3Cust { get => consumbaleData.extra3Cust; set => Set(ref consumbaleData.extra3Cust, value); }
    public int SecondChance { get => consumbaleData.secondChance; set => Set(ref consumbaleData.secondChance, value); }
    public int PriceDoubler { get => consumbaleData.priceDoubler; set => Set(ref consumbaleData.priceDoubler, value); }
    public int AutoServe { get => consumbaleData.autoServe; set => Set(ref consumbaleData.autoServe, value); }
    public int BurnProof { get => consumbaleData.burnProof; set => Set(ref consumbaleData.burnProof, value); }
    public int InstantCook { get => consumbaleData.instantCook; set => Set(ref consumbaleData.instantCook, value); }
    public int InstantServe { get => consumbaleData.instantServe; set => Set(ref consumbaleData.instantServe, value, EventManager.RaiseOnMagicServeAmountChange); }

    // Tokens
    public int CustomerToken { get => consumbaleData.customerToken; set => Set(ref consumbaleData.customerToken, value, EventManager.RaiseOnCustomerTokenChanged); }
    public int CommonToken { get => consumbaleData.commonToken; set => Set(ref consumbaleData.commonToken, value, EventManager.RaiseOnCommenTokenChanged); }
    public int RareToken { get => consumbaleData.rareToken; set => Set(ref consumbaleData.rareToken, value, EventManager.RaiseOnRareTokenChanged); }
    public int EpicToken { get => consumbaleData.epicToken; set => Set(ref consumbaleData.epicToken, value, EventManager.RaiseOnEpicTokenChanged); }
    public int LegendaryToken { get => consumbaleData.legendaryToken; set => Set(ref consumbaleData.legendaryToken, value, EventManager.RaiseOnLegendaryTokenChanged); }

    private void Set(ref int counter, int value, Action<int>? tell = null)
    {
        counter = value;
        SavePlayerData();
        tell?.Invoke(value);
    }
}
