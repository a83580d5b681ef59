using Festoria.Engine;

namespace Festoria;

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
