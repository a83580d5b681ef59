using System.Numerics;

namespace Festoria;

/// <summary>Moves its object in the world again and again. Switched off, it puts the object back.</summary>
public sealed class MoveWithCurve : CurveMover
{
    private Vector2 defPos;

    public MoveWithCurve() => useLoop = true;

    protected override Vector2 Place { get => Node.WorldAt; set => Node.WorldAt = value; }

    /// <summary>In this kind of motion, speed is the length of a pass in seconds.</summary>
    protected override float Rate => 1 / speed;

    protected override void Enabled() => defPos = At;

    public override void Reset() => (i, At) = (0, defPos);
}
