using System.Numerics;

namespace Festoria;

/// <summary>Moves its object in the world, wherever the parent is.</summary>
public sealed class MoveWithCurveWorldOptimized : CurveMover
{
    protected override Vector2 Place { get => Node.WorldAt; set => Node.WorldAt = value; }
}
