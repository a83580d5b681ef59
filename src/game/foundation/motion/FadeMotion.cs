namespace Festoria;

/// <summary>
/// What colours and fades along a curve. It rests at a chosen time of the curve, and after its last pass it takes its object away unless it only switches itself off.
/// </summary>
public abstract class FadeMotion : CurveMotion
{
    protected FadeMotion() => disableScriptAfterAnimation = false;

    /// <summary>The time of the curve whose value is kept at rest.</summary>
    protected abstract float RestTime { get; }

    public void Animate() => IsEnabled = true;

    /// <summary>Shows the value of a time of the curve at once.</summary>
    public void SetColorOnPos(float pos) => Show(pos);

    protected override void Enabled() => Show(0);

    public override void Reset()
    {
        base.Reset();
        Show(RestTime);
    }

    protected override void EndPass()
    {
        Reset();
        base.EndPass();
    }

    protected override void Rest() => Node.IsActive = false;
}
