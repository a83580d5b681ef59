using System.Text.Json;

namespace Festoria;

/// <summary>All that the game remembers of a player on this machine. The names of the fields are those of the stored text, and their order is its order.</summary>
public sealed class PlayerData
{
    // Known to the cloud only
    public string? requestFor, deviceId, userId, fbId, operatingSystem;

    public ConsumableData consumableData = new();
    /// <summary>The level of each thing in the kitchens, by its id.</summary>
    public Dictionary<string, int> upgradesData = [];
    /// <summary>From which level of the game each of its own levels can be had.</summary>
    public Dictionary<string, int[]> upgradesOpensAtData = [];
    /// <summary>One entry for each level that was reached, over all worlds.</summary>
    public List<LevelDataItem> levelData = [];
    public PlayerAchievementSync? achievementData;
    /// <summary>None until the record is loaded for the first time.</summary>
    public RegionInfo? regionInfo;
    /// <summary>One entry for each world.</summary>
    public List<GiftboxRewardData>? giftboxRewardData;
    /// <summary>Kept as they are found: nobody here changes them.</summary>
    public JsonElement? avtarData, frameData;
    public int piggyGems;
}

/// <summary>What the player has of everything that is counted.</summary>
public sealed class ConsumableData
{
    public int
        pc, // gems
        sc, // coins
        customerToken,
        commonToken, rareToken, epicToken, legendaryToken, // for chests
        lolipop, lolipopStorage,
        dazzlers, extra30Secs, extra3Cust, secondChance, instantCook, instantServe, priceDoubler, burnProof, autoServe;
}

/// <summary>A level: how many of its three parts are won, and the score.</summary>
public sealed class LevelDataItem { public int p, s; }

/// <summary>Where on the map the player is.</summary>
public sealed class RegionInfo
{
    public int regionIndex;
    /// <summary>One entry for each world that was reached.</summary>
    public List<RegionProgress> regionProgresses = [];
}

/// <summary>A world: how many of its stretches of ten levels are open, the restaurant, and how far the map is scrolled.</summary>
public sealed class RegionProgress
{
    public int os, cr;
    public float tp;
}

/// <summary>Which presents for a finished restaurant were taken.</summary>
public sealed class GiftboxRewardData { public List<bool> isGiftboxClaimed = []; }

/// <summary>A copy of the achievements, for the cloud.</summary>
public sealed class PlayerAchievementSync
{
    public Dictionary<short, PlayerAchievement>? playerAchievements;
    public List<short>? claimableItems;
    public string? version;
}

public sealed class PlayerAchievement
{
    public int progress;
    public short claimedRewards;
}
