using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Pulls the particles of its object to a target, such as gems to their counter, where they vanish. It runs on real time.</summary>
public sealed class ParticleMoveAnimation : Component
{
    private const float Near = .1f * Design.Unit;
    private readonly float[] particleMoveSpeed = new float[50];
    private Particles myParticleSystem = null!;
    private Vector2 target;

    /// <summary>The target. When it is gone, the particles fly to its last place.</summary>
    public Node? targetPos { get; set; }
    public Vector2 targetPosOffset { get; init; }
    /// <summary>Pixels a second.</summary>
    public float minParticleMoveSpeed { get; init; } = 700;
    public float maxParticleMoveSpeed { get; init; } = 1300;

    protected override void Created() => myParticleSystem = Node.Get<Particles>()!;

    protected override void Enabled()
    {
        for (var k = 0; k < particleMoveSpeed.Length; k++) particleMoveSpeed[k] = new Spread(minParticleMoveSpeed, maxParticleMoveSpeed).Draw(World.Random);
    }

    protected override void Step()
    {
        if (targetPos is { IsDestroyed: false }) target = targetPos.WorldAt;
        var finalPos = Node.ToLocal(target + targetPosOffset);
        var live = myParticleSystem.Live;
        for (var k = 0; k < live.Length && k < particleMoveSpeed.Length; k++)
            if (Vector2.Distance(live[k].At, finalPos) > Near) live[k].At = live[k].At.Toward(finalPos, particleMoveSpeed[k] * Clock.RealDelta);
            else live[k].Age = live[k].Life;
    }
}
