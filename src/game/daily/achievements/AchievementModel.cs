using Festoria.Engine;

namespace Festoria;

/// <summary>The table "AchievementModel".</summary>
/// <param name="general">The achievements of the whole game.</param>
/// <param name="dish">What every dish has, as every restaurant has <paramref name="stars"/> and <paramref name="kitchen"/>.</param>
/// <param name="stars">Its targets are percents of the stars that a restaurant has.</param>
/// <param name="dishes">For each restaurant its dishes, and the names under which saved games count them. A dish that got another name keeps the one in saved games.</param>
public sealed record AchievementModel(AchievementTask[] general, AchievementTask dish, AchievementTask stars,
    AchievementTask kitchen, Dictionary<string, Dictionary<string, string>> dishes);

/// <param name="targets">One for each tier, each higher than the one before.</param>
/// <param name="levels">How many levels the reward of each tier is worth.</param>
/// <param name="task">What to do. It may have a gap for the target.</param>
/// <param name="type">The name under which saved games count it. In a restaurant its number follows.</param>
/// <param name="deed">What is counted. Without it the progress follows from the player's guests, keys, stars and restaurants.</param>
/// <param name="what">The only booster that counts.</param>
/// <param name="opensAt">The level of the game from which the player can do it.</param>
public sealed record AchievementTask(int[] targets, Items rewardItem, float[] levels, string task, string taskName = "",
    string type = "", Deed? deed = null, string? what = null, int opensAt = 1);

/// <summary>How far the player is with his achievements. One that he has not begun is not in it.</summary>
public sealed class PlayerAchievementDataModel : IRecord
{
    public Dictionary<string, PlayerAchievementProgress> playerProgress = [];
    /// <summary>How many rewards he has taken.</summary>
    public int TotalCompletedTask;

    public IRecord Copy() => new PlayerAchievementDataModel { playerProgress = new(playerProgress), TotalCompletedTask = TotalCompletedTask };
}

/// <param name="currentIndex">How many of its tiers have paid their reward.</param>
public record struct PlayerAchievementProgress(int currentIndex, int progress);
