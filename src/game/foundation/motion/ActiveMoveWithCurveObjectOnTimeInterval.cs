using Festoria.Engine;

namespace Festoria;

/// <summary>Switches movers on or off one after the other.</summary>
public sealed class ActiveMoveWithCurveObjectOnTimeInterval : Component
{
    public required MoveWithCurveOptimized[] objectsToMove { get; init; }
    /// <summary>Seconds of game time from one to the next.</summary>
    public float timeInterval { get; init; } = 1;
    public bool activeOnEnable { get; init; }

    protected override void Enabled() { if (activeOnEnable) Activate(); }

    public void Activate() => Switch(true);
    public void Deactivate() => Switch(false);
    public void DeactivateAtOnce() { foreach (var mover in objectsToMove) mover.IsEnabled = false; }

    private void Switch(bool on)
    {
        StopRoutines();
        Run(OneByOne(on));
    }

    private IEnumerator<Wait> OneByOne(bool on)
    {
        foreach (var mover in objectsToMove)
        {
            mover.IsEnabled = on;
            yield return Wait.Seconds(timeInterval);
        }
    }
}
