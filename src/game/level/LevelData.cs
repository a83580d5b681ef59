namespace Festoria;

/// <summary>A level and its three parts. One of them has the key, and one may be a hard one.</summary>
public sealed class LevelData
{
    /// <summary>The part that has the key, 0 to 2.</summary>
    public int ticketOnIndex { get; private set; }
    /// <summary>How many parts are won, and so the next one to play. More than 3 once an extra shift was won.</summary>
    public int subLevelIndex { get; set; }
    /// <summary>All parts are won, and the level may be played once more, for an extra shift.</summary>
    public bool isExtraShift { get; set; }
    /// <summary>The key was won once, wherever it lay then.</summary>
    public bool hadTicket { get; init; }
    public bool isHardLevel { get; private set; }
    public int hardLevelIndex { get; private set; }

    /// <summary>The parts that are won. An extra shift is none.</summary>
    public int Stars => Math.Min(subLevelIndex, LevelTable.Parts);
    public bool isTicketCollected() => hadTicket || subLevelIndex - 1 >= ticketOnIndex;
    public void SetTicketIndex(int index) => ticketOnIndex = index;
    public void SetHardLevelIndex(int index) => (isHardLevel, hardLevelIndex) = (true, index);
    public bool IsLevelCleared() => subLevelIndex > 0;
    public bool IsAllSubLevelCleared() => subLevelIndex > 2;
}

/// <summary>How the last level ended, for the map.</summary>
public sealed class GameResultData
{
    public bool isWon, isKeyLevel;
    /// <summary>"Next" leads to the map, because something waits there.</summary>
    public bool isCalled;
    public int regionIndex, levelIndex;
}
