using Festoria.Engine;

namespace Festoria;

/// <summary>Knows which seasonal event is on, and how far the player has come in it.</summary>
public sealed class GameEventsManager : Manager<GameEventsManager>
{
    public bool isEventOpen => eventId != null;
    /// <summary>The open event, or none.</summary>
    public string? eventId { get; set; }

    public CurrentGameEventProgress currentGameEventProgress =>
        World.Preferences.GetText(Key) is { Length: > 0 } text ? Json.Read<CurrentGameEventProgress>(text) : new(currentLevel: 0);

    private string Key => eventId + "_Progress";

    /// <summary>A level of the event is won.</summary>
    public void OnLevelWin()
    {
        var progress = currentGameEventProgress;
        World.Preferences.SetText(Key, Json.Write(progress with { currentLevel = progress.currentLevel + 1 }));
    }
}

/// <summary>How far a player has come in an event.</summary>
/// <param name="currentLevel">How many of its levels he has won, and so the next one, counted from 0.</param>
public sealed record CurrentGameEventProgress(int currentLevel);
