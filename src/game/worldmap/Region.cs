namespace Festoria;

/// <summary>The levels of a world and how far the player is with them.</summary>
public sealed class Region(IEnumerable<LevelData> levels)
{
    public List<LevelData> levelsData { get; } = [.. levels];

    public int GetNoOfTicketsCollected() => levelsData.Count(static level => level.isTicketCollected());
}
