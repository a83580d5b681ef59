using Festoria.Engine;

namespace Festoria;

public static class Glimpses
{
    /// <summary>Lets something pop up for some seconds. Then it is gone for good.</summary>
    public static void ShowFor(this Node thing, float seconds)
    {
        thing.World!.Tweens.Play(thing, .3f, t => thing.Scale = new(t), Curve.OutBack);
        thing.World.Tweens.Play(thing, .16f, t => thing.Scale = new(1 - t), Curve.In, delay: seconds).Ended = thing.Destroy;
    }
}
