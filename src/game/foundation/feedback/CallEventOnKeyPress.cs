using Festoria.Engine;

namespace Festoria;

/// <summary>Calls an action when a key is pressed or held.</summary>
public sealed class CallEventOnKeyPress(params EventPack[] events) : Component
{
    protected override void Step()
    {
        foreach (var pack in events)
            if (pack.useHold ? World.Input.IsHeld(pack.key) : World.Input.WentDown(pack.key)) pack.eventToBeCalled();
    }
}

/// <param name="useHold">Called in every frame while the key is held, not once.</param>
public sealed record EventPack(Key key, Action eventToBeCalled, bool useHold = false);
