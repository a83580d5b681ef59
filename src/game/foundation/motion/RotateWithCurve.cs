using Festoria.Engine;

namespace Festoria;

/// <summary>Turns its object from one angle to another, on real time.</summary>
public sealed class RotateWithCurve : CurveMotion
{
    public RotateWithCurve() => useLoop = true;

    public float startRotation { get; init; }
    public float endRotation { get; init; }

    protected override bool IsReal => true;

    protected override void Show(float time) => Angle = startRotation + (endRotation - startRotation) * Math.Clamp(animationCurve.At(time), 0, 1);

    /// <summary>Begins the pass anew, and leaves the object as it was turned.</summary>
    public override void Reset() => i = 0;

    protected override void EndPass()
    {
        Show(1);
        base.EndPass();
        if (useLoop) afterAnimation?.Invoke(); // a motion in a loop calls it after every pass
    }
}
