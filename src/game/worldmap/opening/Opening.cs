namespace Festoria;

/// <summary>A restaurant that the player has just reached is celebrated once, before he wins anything there. The first one of the game is no news: there he has begun.</summary>
public static class Opening
{
    private static LevelManager Levels => LevelManager.instance;
    private static Region Here => Levels.currentRegion;
    private static int Newest => Here.OpenRestaurants - 1;

    /// <summary>The preference that says that the feast was held.</summary>
    private static string HeldKey => "Opened " + RestaurantManager.instance.holder.configs[Newest].restaurantID;

    /// <summary>The restaurant of the current world that waits for its feast, counted from 0; none as a rule.</summary>
    public static int? Ahead =>
        Newest < 0 || Levels.currentRegionIndex + Newest == 0 || Here.levelsData[FirstLevel].IsLevelCleared() || Levels.World.Preferences.Has(HeldKey) ? null : Newest;

    /// <summary>The first level of the newest restaurant, counted from 0 within the world.</summary>
    public static int FirstLevel => Here.FirstLevelOf(Newest);

    /// <summary>Whether a level lies behind a feast that was not held yet.</summary>
    public static bool LeadsTo(int level) => Ahead != null && level >= FirstLevel;

    /// <summary>The feast is over. Give its gift in the same frame, so that one save has both.</summary>
    public static void End() => Levels.World.Preferences.SetInt(HeldKey, 1);
}
