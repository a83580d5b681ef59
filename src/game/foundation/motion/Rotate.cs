using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Spins its object about the upright axis, like a coin on its edge.</summary>
public sealed class Rotate : Component
{
    private const float DegreesPerSecond = 100;
    private float angle, width;

    protected override void Created() => width = Node.Scale.X;

    protected override void Step()
    {
        angle += DegreesPerSecond * Clock.Delta;
        Node.Scale = new(width * MathF.Cos(angle * (MathF.PI / 180)), Node.Scale.Y);
    }
}
