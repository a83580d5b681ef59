using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Moves its object in the world and colours its picture on the way, such as the sign that rises from a guest who was served. The object is deactivated when it has arrived.</summary>
public sealed class MoveAndLerpColorWithCurve : FadeMotion
{
    private Visual myImage = null!;

    public Vector2 startPos { get; set; }
    public Vector2 endPos { get; set; }
    public required Gradient colors { get; init; }

    protected override float RestTime => 1;

    protected override void Created() => myImage = Node.Get<Visual>()!;

    protected override void Show(float time)
    {
        var value = animationCurve.At(time);
        (Node.WorldAt, myImage.Tint) = (Vector2.Lerp(startPos, endPos, Math.Clamp(value, 0, 1)), colors.At(value));
    }
}
