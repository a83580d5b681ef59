namespace Festoria;

// Names in the reports on what players do.
public static partial class Constants
{
    // Where something came from or went to
    public const string
        REWARDEDAD_ANALYTICS = "RewardedAd",
        DAILY_VIDEO_ADS_EVENTS = "DailyVideoAds";

    // What was gained or spent
    public const string
        COINS_EVENTS = "Coins",
        GEMS_EVENTS = "Gem";
}
