namespace Festoria;

/// <summary>The events of these days behind one button. It counts down to the end that comes first.</summary>
public sealed class EventGroup(params HubFeature[] events) : HubGroup("Events", "icon/events", events)
{
    public override DateTimeOffset? Ends
    {
        get
        {
            DateTimeOffset? first = null;
            for (var i = 0; i < Inside.Count; i++) if (Inside[i] is { IsThere: true, Ends: { } end } && !(end > first)) first = end; // the hub asks all the time, and an enumerator would cost memory
            return first;
        }
    }
}
