namespace Festoria;

/// <summary>Lets the player watch an advertisement for a reward. Whoever promised the reward hears on the bus that it is due.</summary>
public static class AdManager
{
    public static bool IsRewardAdAveilble() => Platform.instance.IsOnline && Platform.instance.Ads.IsReady;

    public static void GenerateAdWithLoading(Items reward) => Platform.instance.Ads.Show(watched => { if (watched) Announce(reward); });

    private static void Announce(Items reward)
    {
        if (reward == Items.DOUBLE_COINS) EventManager.RaiseOnDoubleCoins();
        else if (reward == Items.ADDMORE_TIME) EventManager.RaiseOnTimeWithAd();
        else if (reward == Items.ADDMORE_CUSTOMER) EventManager.RaiseOnCustomerWithAd();
        else if (reward == Items.SECOND_CHANCE) EventManager.RaiseOnExtraChance();
    }
}
