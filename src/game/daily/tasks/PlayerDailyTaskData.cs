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
    public bool IsRewardClaim;
}

/// <summary>A task of the day, and which of its variants it is.</summary>
public sealed record StoredKeyAndTaskIndex(DailyTaskEnum dailyTaskEnum, int index);
