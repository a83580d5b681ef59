using Festoria.Engine;

namespace Festoria;

/// <summary>
/// The settings of a running game. It starts with those that are built in; remote configuration may write others over them and then puts them in force
/// with <see cref="SetFirebaseData"/>.
/// </summary>
public sealed partial class Constant : Manager<Constant>
{
    public GameEnvironment env;

    // The settings as they are built in or arrive. Ids and keys of outside services are set by the publisher of a build.
    public string A_APP_CURRENT_VERSION = "1.0.5", A_APP_MIN_VERSION = "1.0.1";
    public bool A_IsAdmobEnabled = true, A_IsAltAdsEnabled, A_UPDATE_MANDATORY;
    /// <summary>Whether advertisements come that nobody has asked for.</summary>
    public bool AreAdsForced;
    /// <summary>Where players rate the game for everybody to see; empty while there is no such page.</summary>
    public string RatingPage = Constants.CROSS_PROMOTION_LINK_FESTORIA;
    public long A_InterstitialAdCounter = 1, A_INTERSTITIALAD_TIMER;
    public string AppsFlyerDevKey = "", AdmobAndroidAppId = "", AdmobAndroidBannerID = "", AdmobAndroidInterstitialID = "", AdmobAndroidRewardAdID = "",
        AdmobAndroidNativeAdvanceAdID = "", AdmobAndroidAppOpenAdID = "", AdmobAndroidRewardedInterstitialAdID = "";

    // Settings for another operating system: they arrive together with ours, and are not used here.
    public string I_APP_CURRENT_VERSION = "1.0.0", I_APP_MIN_VERSION = "1.0.0";
    public bool I_IsAdmobEnabled = true, I_IsAltAdsEnabled, I_UPDATE_MANDATORY;
    public long I_InterstitialAdCounter = 1;

    // The settings that are used
    public string APP_CURRENT_VERSION = "", APP_MIN_VERSION = "";
    public bool IsAdmobEnabled, IsAltAdsEnabled, UPDATE_MANDATORY;
    /// <summary>The level from which advertisements come between levels, and the seconds from one to the next.</summary>
    public long InterstitialAdCounter, INTERSTITIALAD_TIMER;
    public string AdmobAppId = "", AdmobBannerID = "", AdmobInterstitialID = "", AdmobRewardAdID = "",
        AdmobNativeAdvanceAdID = "", AdmobAppOpenAdID = "", AdmobRewardedInterstitialAdID = "";

    /// <summary>Megabytes of memory from which advertisements need no special care, by version of the system.</summary>
    public long Androied_9_OsMemory = 1536, Androied_10_OsMemory = 1792, Androied_11_OsMemory = 2048;
    /// <summary>Seconds.</summary>
    public long downloadTimeout = 90;
    public float cooldownTimeMinutes_LavaEvent = 30;
    public bool IsTutorialEnabled = true, isNewLevelScreenMusic;

    // Popups that show once after each start of the game, and were shown
    public bool isExclusiveOfferOpened, isOneTimeOfferOpened, isNoInternetFirebaseDataOpened, isUpdateOffered;

    public void SetFirebaseData()
    {
        (APP_CURRENT_VERSION, APP_MIN_VERSION) = (A_APP_CURRENT_VERSION, A_APP_MIN_VERSION);
        (IsAdmobEnabled, IsAltAdsEnabled, UPDATE_MANDATORY) = (A_IsAdmobEnabled, A_IsAltAdsEnabled, A_UPDATE_MANDATORY);
        (InterstitialAdCounter, INTERSTITIALAD_TIMER) = (A_InterstitialAdCounter, A_INTERSTITIALAD_TIMER);
        (AdmobAppId, AdmobBannerID, AdmobInterstitialID, AdmobRewardAdID) = (AdmobAndroidAppId, AdmobAndroidBannerID, AdmobAndroidInterstitialID, AdmobAndroidRewardAdID);
        (AdmobNativeAdvanceAdID, AdmobAppOpenAdID, AdmobRewardedInterstitialAdID) =
            (AdmobAndroidNativeAdvanceAdID, AdmobAndroidAppOpenAdID, AdmobAndroidRewardedInterstitialAdID);
        if (env != GameEnvironment.PRODUCTION) SetTestData();
    }

    /// <summary>In builds that are tested, advertisements come early and are test ones, and the button to an update is there.</summary>
    private void SetTestData()
    {
        APP_CURRENT_VERSION = APP_MIN_VERSION = "1.0.0";
        (IsAdmobEnabled, IsAltAdsEnabled, UPDATE_MANDATORY) = (true, false, true);
        (InterstitialAdCounter, INTERSTITIALAD_TIMER) = (1, 60);
        (AdmobBannerID, AdmobInterstitialID, AdmobRewardAdID) = ("test/banner", "test/interstitial", "test/rewarded");
        (AdmobNativeAdvanceAdID, AdmobAppOpenAdID, AdmobRewardedInterstitialAdID) = ("test/native", "test/app-open", "test/rewarded-interstitial");
    }
}
