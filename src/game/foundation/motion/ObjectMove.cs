using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Goes from one object to another, jumps back and goes again, like a thing on a conveyor.</summary>
public sealed class ObjectMove : Component
{
    public required Node point1 { get; init; }
    public required Node point2 { get; init; }
    /// <summary>Pixels a second.</summary>
    public float speed { get; init; }

    protected override void Step()
    {
        Node.WorldAt = Node.WorldAt.Toward(point2.WorldAt, speed * Clock.Delta);
        if (Vector2.DistanceSquared(Node.WorldAt, point2.WorldAt) < .01f) Node.WorldAt = point1.WorldAt;
    }
}
