using Festoria.Engine;

namespace Festoria;

/// <summary>Lets an object of the restaurant grow from nothing to its size.</summary>
public sealed class RestaurantFXManager : Manager<RestaurantFXManager>
{
    private const float Seconds = 1;

    public Curve curve { get; init; } = Curve.Out;

    public void AnimateScale(Node item) => World.Tweens.Play(item, Seconds, t => item.Scale = new(Math.Clamp(t, 0, 1)), curve);
}
