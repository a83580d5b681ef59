using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Lets a sign pop up over a guest, then gives it back to the pool.</summary>
public sealed class LikeAnimation : Component
{
    private const float Seconds = 1.2f;
    private Picture thisImage = null!;
    private Tween? pop;

    public Vector2 targetScale { get; init; } = Vector2.One;
    public Colour targetColor { get; init; } = Colour.White;
    public Curve curve { get; init; } = Curve.OutBack;

    protected override void Created() => thisImage = Node.Get<Picture>()!;

    protected override void Enabled()
    {
        pop = World.Tweens.Play(Node, Seconds, t => (Node.Scale, thisImage.Tint) = (targetScale * Math.Clamp(t, 0, 1), Colour.Between(Colour.White, targetColor, t)), curve);
        pop.Ended = () => World.Pool.Return(thisImage);
    }

    protected override void Disabled() => pop?.Stop();
}
