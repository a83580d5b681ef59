using Festoria.Engine;

namespace Festoria;

/// <summary>In each ten levels that are finished, one can be played once more. Which one it is, and which of its parts, is drawn by lot and stays until the player has won it.</summary>
public static class ExtraShifts
{
    private const int Block = 10;
    private const string SHIFT_PART_PREFS = "PART_PREF";

    /// <summary>Marks the extra shifts of the current world.</summary>
    public static void Offer(LevelManager manager)
    {
        var (levels, memory) = (manager.currentRegion.levelsData, manager.World.Preferences);
        foreach (var level in levels) level.isExtraShift = false;
        for (var first = 0; first + Block <= levels.Count; first += Block)
        {
            if (!levels.GetRange(first, Block).TrueForAll(static level => level.IsAllSubLevelCleared())) continue;
            var key = KeyOf(manager, first);
            if (!memory.Has(key)) memory.SetInt(key, first + manager.World.Random.Next(Block));
            levels[Math.Clamp(memory.GetInt(key), first, first + Block - 1)].isExtraShift = true;
        }
    }

    /// <summary>The part that is played, counted from 0.</summary>
    public static int PartOf(LevelManager manager, int level)
    {
        var (memory, key) = (manager.World.Preferences, PartKeyOf(manager, level));
        if (!memory.Has(key)) memory.SetInt(key, manager.World.Random.Next(LevelTable.Parts));
        return memory.GetInt(key);
    }

    /// <summary>An extra shift is won. The next one is drawn when the map opens.</summary>
    public static void End(LevelManager manager, int level)
    {
        manager.currentRegion.levelsData[level].isExtraShift = false;
        manager.World.Preferences.Delete(KeyOf(manager, level));
        manager.World.Preferences.Delete(PartKeyOf(manager, level));
    }

    private static string KeyOf(LevelManager manager, int level) => $"{SHIFT_PART_PREFS}{(manager.GetLevelNumberToAdd() + level) / Block}";
    private static string PartKeyOf(LevelManager manager, int level) => $"{manager.GetLevelNumberToAdd() + level}";
}
