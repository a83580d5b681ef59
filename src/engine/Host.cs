namespace Festoria.Engine;

/// <summary>What the machine gives the game: folders, a speaker, a hand for slow work. The window brings the real things, a test its own.</summary>
public sealed class Host
{
    /// <summary>The folder of art, fonts, sounds and tables that the game is shipped with.</summary>
    public required string Content { get; init; }
    /// <summary>The player's folder, for what has to outlive the program.</summary>
    public required string Data { get; init; }
    /// <summary>Writes to the player's folder.</summary>
    public Disk Disk { get; init; } = new();
    public string Version { get; init; } = "";
    public int Seed { get; init; }
    /// <summary>The clock on the wall, for what goes on while nobody plays.</summary>
    public Func<DateTimeOffset> Now { get; init; } = static () => default;
    /// <summary>Writes a line for developers.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;
    /// <summary>Plays the sounds; without one the game runs unheard.</summary>
    public ISpeaker? Speaker { get; init; }
    /// <summary>Does slow work beside the game. Tests do it at once, so that each run is like the last.</summary>
    public Action<Action> Aside { get; init; } = static work => work();
    /// <summary>Opens a web page or a letter. Whoever calls has checked the address.</summary>
    public Action<string> Open { get; init; } = static _ => { };
    public Action Quit { get; init; } = static () => { };
}
