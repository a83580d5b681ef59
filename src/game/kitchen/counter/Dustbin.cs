using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Opens its lid for whatever comes flying.</summary>
public sealed class Dustbin : Manager<Dustbin>
{
    private readonly Picture body, lid;
    private Tween? swing, shake;

    public Dustbin()
    {
        body = Node.Add(new Picture("bin/body"));
        lid = Node.Add(new Picture("bin/lid") { Pivot = new(.93f, .3f), At = new(65, 37) });
    }

    /// <summary>Where food falls in.</summary>
    public Vector2 Mouth => Node.WorldAt + new Vector2(0, 70);

    protected override void Enabled() => EventManager.onFoodToDustbin += Shake;
    protected override void Disabled() => EventManager.onFoodToDustbin -= Shake;

    public void CallMeToPerformDustbinThrow()
    {
        if (swing is { IsOver: false }) return;
        swing = World.Tweens.Play(Node, .7f, t => lid.Angle = -62 * MathF.Sin(MathF.Min(1, t * 1.6f) * MathF.PI), Curve.Linear, real: true);
    }

    private void Shake()
    {
        shake?.Stop();
        shake = World.Tweens.Play(Node, .4f, t => body.Angle = 4 * MathF.Sin(t * 18) * (1 - t), Curve.Linear, delay: .45f, real: true);
    }
}
