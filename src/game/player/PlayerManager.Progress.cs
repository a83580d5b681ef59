namespace Festoria;

// Upgrades, levels and the map. Whoever changes upgrades saves them himself.
public sealed partial class PlayerManager
{
    private const int LevelsInSegment = 10;

    public int GetUpgradeIndex(string itemID)
    {
        if (playerData.upgradesData.TryGetValue(itemID, out var level)) return level;
        return playerData.upgradesData[itemID] = 0;
    }

    public void SetItemUpgradeIndex(string itemId, int upgradeIndex) => playerData.upgradesData[itemId] = upgradeIndex;

    /// <param name="upgradeIndex">The levels of the game from which each level of the thing can be had.</param>
    public void SetItemUpgradeOpensAtlevel(string itemId, int[] upgradeIndex) => playerData.upgradesOpensAtData[itemId] = upgradeIndex;

    /// <summary>A part of a level was won.</summary>
    /// <param name="levelIndex">Counted within the world.</param>
    /// <param name="subLevelIndex">How many parts are won now.</param>
    public void OnLevelOver(int levelIndex, int subLevelIndex, int score)
    {
        var levels = playerData.levelData;
        var index = levelIndex + LevelManager.instance.GetLevelNumberToAdd();
        if (index < levels.Count) levels[index].p = subLevelIndex;
        else levels.Add(new() { p = subLevelIndex, s = score });
        SavePlayerData();
    }

    /// <summary>Works out the place on the map from the levels that were reached, when the record doesn't have it.</summary>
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
