using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Lets its object drift about its place, each time to a new point nearby, on real time.</summary>
public sealed class MoveInsideCircleWithCurve : CurveMotion
{
    private Vector2 defaultPosition, lastSavedPosition, nextPosition;

    public MoveInsideCircleWithCurve() => useLoop = true;

    /// <summary>Passes in a second; a new value is drawn in every frame.</summary>
    public new Spread speed { get; init; } = (1, 2);
    /// <summary>How far it goes.</summary>
    public Spread range { get; init; } = (0, Design.Unit);
    /// <summary>A factor for each axis of a new point. With 0 the object stays at 0 on that axis.</summary>
    public Vector2 axisMultiplier { get; init; } = Vector2.One;

    protected override bool IsReal => true;
    protected override float Rate => speed.Draw(World.Random);

    protected override void Created()
    {
        defaultPosition = lastSavedPosition = At;
        GenerateNewPosition();
    }

    public void GenerateNewPosition() => nextPosition = (defaultPosition + World.Random.InCircle() * range.Draw(World.Random)) * axisMultiplier;

    protected override void Show(float time) => At = Vector2.Lerp(lastSavedPosition, nextPosition, Math.Clamp(animationCurve.At(time), 0, 1));

    public override void Reset() => At = defaultPosition;

    protected override void EndPass()
    {
        base.EndPass();
        lastSavedPosition = At;
        GenerateNewPosition();
    }
}
