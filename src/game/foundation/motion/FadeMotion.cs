namespace Festoria;

/// <summary>
/// The base of motions that colour or fade their object. At rest the object has the look of a chosen time of the curve. After the last pass it is deactivated, unless the motion only switches itself off.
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
