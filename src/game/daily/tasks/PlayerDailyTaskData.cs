using Festoria.Engine;

namespace Festoria;

/// <summary>How far the player is with the tasks of the day.</summary>
public sealed class PlayerDailyTaskData : IRecord
{
    public Dictionary<DailyTaskEnum, PlayerDailyTask> playerDailyTask = [];

    public IRecord Copy() => new PlayerDailyTaskData { playerDailyTask = playerDailyTask.ToDictionary(static task => task.Key, static task => task.Value with { }) };
}

public sealed record PlayerDailyTask
{
    public int progress;
    /// <summary>What is asked for, from the first look on and whatever the player reaches until the day ends; 0 before it.</summary>
    public int target;
    public bool IsRewardClaim;
}

/// <summary>A task of the day, and which of its variants it is.</summary>
public sealed record StoredKeyAndTaskIndex(DailyTaskEnum dailyTaskEnum, int index);
