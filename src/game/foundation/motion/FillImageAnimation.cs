using Festoria.Engine;

namespace Festoria;

/// <summary>Fills its object's picture from left to right whenever it is switched on, on real time. A run that was interrupted goes on where it was.</summary>
public sealed class FillImageAnimation : CurveMotion
{
    private Picture myImage = null!;
    private bool animate;

    public FillImageAnimation() => disableScriptAfterAnimation = false;

    /// <summary>What it shows when it begins, and once it has ended.</summary>
    public (float Start, float End) fillBounds { get; init; } = (0, 1);

    protected override bool IsReal => true;

    protected override void Created() => myImage = Node.Get<Picture>()!;
    protected override void Enabled() => (myImage.Fill, animate) = (fillBounds.Start, true);
    protected override void Step() { if (animate) base.Step(); }
    protected override void Show(float time) => myImage.Fill = animationCurve.At(time);
    public override void Reset() { }
    protected override void Rest() => (myImage.Fill, animate) = (fillBounds.End, false);
}
