using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Moves its object from one place to another, lets it jump back and begins again, like a conveyor belt.</summary>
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
