using Festoria.Engine;

namespace Festoria;

/// <summary>The settings of a running game. It starts with those that are built in; whoever runs the server may change them for all players.</summary>
public sealed partial class Constant : Manager<Constant>
{
    public GameEnvironment env;

    /// <summary>The newest version of the game, and the oldest that may still be played.</summary>
    public string APP_CURRENT_VERSION = "1.0.5", APP_MIN_VERSION = "1.0.1";
    /// <summary>Whether advertisements come that nobody has asked for.</summary>
    public bool AreAdsForced;
    /// <summary>How many levels the player has won before they come between levels, and the seconds from one to the next.</summary>
    public long InterstitialAdCounter = 1, INTERSTITIALAD_TIMER;
    /// <summary>Where players rate the game for everybody to see; empty while there is no such page.</summary>
    public string RatingPage = "";
    /// <summary>Whether the game has pages on the web: its community, and the one that invitations name. Until then nothing leads there.</summary>
    public bool HasWebsite;
    /// <summary>Seconds.</summary>
    public long downloadTimeout = 90;
    public float cooldownTimeMinutes_LavaEvent = 30;
    /// <summary>Whether players get lessons who have not chosen that themselves.</summary>
    public bool IsTutorialEnabled = true;
    public bool isNewLevelScreenMusic;

    /// <summary>The key went down with which those who build the game win what they play.</summary>
    public bool IsWonByKey => env != GameEnvironment.PRODUCTION && World.Input.WentDown(Key.Space);

    // Popups that show once after each start of the game, and were shown
    public bool isNoInternetFirebaseDataOpened, isUpdateOffered;

    /// <summary>In builds that are tested, advertisements come early, and no version is too old.</summary>
    private void SetTestData()
    {
        if (env == GameEnvironment.PRODUCTION) return;
        APP_CURRENT_VERSION = APP_MIN_VERSION = "1.0.0";
        (InterstitialAdCounter, INTERSTITIALAD_TIMER) = (1, 60);
    }
}
