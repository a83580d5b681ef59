using Festoria.Engine;

namespace Festoria;

/// <summary>Gets the game ready behind the loading view, then opens the title.</summary>
public sealed class LevelManager : Manager<LevelManager>
{
    private const float FirstLoad = .7f;

    /// <summary>The world that the player is in, counted from 0.</summary>
    public int currentRegionIndex { get; set; }
    /// <summary>How many levels the worlds before this one have.</summary>
    public int GetLevelNumberToAdd() => RestaurantManager.instance.levelsPerRestaurant.Take(currentRegionIndex).Sum(static world => world.Sum());

    /// <summary>Whether the world was entered for the first time just now.</summary>
    public bool IsNewWorld { get; set; }

    /// <summary>Takes up where the player's record says that he is.</summary>
    public void LoadData() => currentRegionIndex = PlayerManager.instance.playerData.regionInfo!.regionIndex;

    /// <summary>Shows an advertisement between two scenes, when one is ready. None ever is: no service offers any yet.</summary>
    public void ShowInterstitial() => LumoLogger.Log("no interstitial is ready");

    protected override void Begin() => Run(LoadFirstData());

    private IEnumerator<Wait> LoadFirstData()
    {
        PlayerManager.instance.LoadPlayerData();
        var loadingView = LoadingView.instance;
        loadingView.ShowView();
        loadingView.OnLevelJsonFileLoading();
        yield return Wait.End(loadingView.StartFakeLoadInAnimation(FirstLoad, .05f, 1, isComplete: false));
        yield return Wait.Until(() => World.Scenes.Current?.Name == Constants.MAINSCREEN);
        loadingView.HideView();
        SoundManager.instance?.PlaySplashScreenMusic();
    }
}
