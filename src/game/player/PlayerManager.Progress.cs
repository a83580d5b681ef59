namespace Festoria;

// Upgrades, levels and the map. Setting an upgrade does not save it: the shop that sells it does.
public sealed partial class PlayerManager
{
    private const int LevelsInSegment = 10;

    public int GetUpgradeIndex(string itemID) => playerData.upgradesData.GetValueOrDefault(itemID);

    public void SetItemUpgradeIndex(string itemId, int upgradeIndex) =>
        playerData.upgradesData = new Dictionary<string, int>(playerData.upgradesData) { [itemId] = upgradeIndex };

    /// <param name="upgradeIndex">The levels of the game from which each upgrade can be bought.</param>
    public void SetItemUpgradeOpensAtlevel(string itemId, int[] upgradeIndex) =>
        playerData.upgradesOpensAtData = new Dictionary<string, int[]>(playerData.upgradesOpensAtData) { [itemId] = upgradeIndex };

    /// <summary>A part of a level was won.</summary>
    /// <param name="levelIndex">Counted within the world.</param>
    /// <param name="subLevelIndex">How many parts are won now.</param>
    public void OnLevelOver(int levelIndex, int subLevelIndex, int score)
    {
        var levels = playerData.levelData.ToList();
        var index = levelIndex + LevelManager.instance.GetLevelNumberToAdd();
        if (index < levels.Count) levels[index] = levels[index] with { p = subLevelIndex };
        else levels.Add(new() { p = subLevelIndex, s = score });
        playerData.levelData = levels;
        SavePlayerData();
    }

    /// <summary>Works out the player's place on the map from the levels that he has reached, when the record doesn't hold it.</summary>
    private void HandleRegionData()
    {
        if (playerData.regionInfo != null) return;
        var last = Math.Max(0, playerData.levelData.Count - 1);
        var (restaurant, sum) = (0, 0);
        foreach (var world in RestaurantManager.instance.data.restaurantConfigsPerRegion)
            foreach (var levels in world.levelsPerRestaurant)
            {
                sum += levels;
                if (sum >= last) break;
                restaurant++;
            }
        playerData.regionInfo = new() { regionProgresses = [new() { os = last / LevelsInSegment + 1, cr = restaurant }] };
    }
}
