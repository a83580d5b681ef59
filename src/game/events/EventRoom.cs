namespace Festoria;

/// <summary>The events of these days behind one button. It counts down to the end that comes first.</summary>
public sealed class EventRoom(params HubFeature[] events) : HubRoom("Events", "icon/events", events)
{
    public override DateTimeOffset? Ends
    {
        get
        {
            DateTimeOffset? first = null;
            foreach (var one in Inside) if (one is { IsThere: true, Ends: { } end } && !(end > first)) first = end;
            return first;
        }
    }
}
