namespace Festoria;

/// <summary>The restaurants of the seasons, as the table of this name has them.</summary>
public sealed class EventRestaurantConfigData
{
    public List<EventRestaurantConfigHolder> EventConfig { get; init; } = [];
    /// <summary>What stands and hangs in their rooms. Each season draws these things in its own way.</summary>
    public List<RoomThing> room { get; init; } = [];
}

/// <summary>A seasonal event and its restaurant.</summary>
public sealed record EventRestaurantConfigHolder(string eventId, string EventName, RestaurantConfig configs);
