namespace Festoria;

// Names in the reports on what players do.
public static partial class Constants
{
    // Where something came from or went to
    public const string
        RESOURCE_CURRENCY_GEMS = "gems",
        RESOURCE_TYPE_PURCHASE = "purchase",
        RESOURCE_TYPE_REWARD = "reward",
        RESOURCE_TYPE_BUNDLE = "bundle",
        XV_PC_ADD = "xv_pc_add",
        XV_PC_USED = "xv_pc_used",
        REWARDEDAD_ANALYTICS = "RewardedAd",
        FREEGEMS_ANALYTICS = "FreeGems",
        RANDOM_BOOSTER_FOR_LEVEL = "RandomBoosterforLevel",
        DAILY_VIDEO_ADS_EVENTS = "DailyVideoAds";

    // What was gained or spent
    public const string
        COINS_EVENTS = "Coins",
        GEMS_EVENTS = "Gem",
        NOBURN_EVENTS = "NoBurn",
        DOUBLE_COIN_EVENTS = "DoubleCoin",
        AUTO_SERVE_EVENTS = "AutoServe",
        INSTANT_COOK_EVENTS = "InstantCook",
        LOLIPOP_EVENTS = "Lolipop",
        DAZZLER_EVENTS = "MagicServe",
        INSTANT_SERVE_EVENTS = "InstantServe",
        SECOND_CHANCE_EVENTS = "SecondChance",
        EXTRA_30_SEC_EVENTS = "Extra30Sec",
        EXTRA_3_CUSTOMER_EVENTS = "Extra3Customer";

    // Upgrades and boosters
    public const string
        FOOD_UPGRADE_EVENTS = "FoodUpgrade",
        EQUIPMENTUPGRADE_EVENTS = "EquipmentUpgrade",
        PLATEUPGRADE_EVENTS = "PlateUpgrade",
        RETRYBOOSTERACTIVATED_EVENTS = "RetryBoosterActivated",
        PAUSEBOOSTERACTIVATED_EVENTS = "PauseBoosterActivated",
        LEVELBOOSTERACTIVATED_EVENTS = "LevelBoosterActivated",
        INGAMEBOOSTERACTIVATED_EVENTS = "InGameBoosterActivated";

    // Counters of the player
    public const string
        EXTRA30Seconds = "extra30Secs",
        EXTRA3CUST = "extra3Cust";
}
