using Festoria.Engine;

namespace Festoria;

/// <summary>Knows which seasonal event is on.</summary>
public sealed class GameEventsManager : Manager<GameEventsManager>
{
    public bool isEventOpen => eventId != null;
    /// <summary>The open event, or none.</summary>
    public string? eventId { get; set; }
}
