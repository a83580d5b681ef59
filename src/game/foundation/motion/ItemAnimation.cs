using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Squeezes its object. Width and height follow a curve each, and stay between the two sizes.</summary>
public sealed class ItemAnimation : CurveMotion
{
    public Vector2 startSize { get; init; } = Vector2.One;
    public Vector2 endSize { get; init; } = Vector2.One;
    public Curve xCurve { get; init; } = Curve.Linear;
    public Curve yCurve { get; init; } = Curve.Linear;

    public void Animate() => IsEnabled = true;

    public void SetSizeWithCurve(float time) => Node.Scale = startSize.Toward(endSize, xCurve.At(time), yCurve.At(time));

    protected override void Show(float time) => SetSizeWithCurve(time);

    public override void Reset()
    {
        base.Reset();
        SetSizeWithCurve(0);
    }
}
