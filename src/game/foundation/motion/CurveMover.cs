using System.Numerics;

namespace Festoria;

/// <summary>Moves its object from one place to another, and never beyond either of them, whatever the curve says.</summary>
public abstract class CurveMover : CurveMotion
{
    public Vector2 startPos { get; set; }
    public Vector2 endPos { get; set; }
    /// <summary>Where the object is put when the motion is switched off. Set it to <see cref="endPos"/> for an object that stays where it arrives.</summary>
    public Vector2 onDisablePos { get; set; } = Vector2.One;

    /// <summary>The place that is moved: in the parent, or in the world.</summary>
    protected virtual Vector2 Place { get => At; set => At = value; }

    public void Animate()
    {
        IsEnabled = true;
        Place = startPos;
    }

    protected override void Show(float time) => Place = Vector2.Lerp(startPos, endPos, Math.Clamp(animationCurve.At(time), 0, 1));

    public override void Reset()
    {
        base.Reset();
        Place = onDisablePos;
    }
}
