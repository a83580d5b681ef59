using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Lets a tapped plate or machine swell for a moment. A motion of the object can pause meanwhile.</summary>
public sealed class ClickAnimation : Component, ITouch
{
    private const float Half = .05f;
    private Tween? pulse;
    private bool isPausing;

    /// <summary>The size to which it swells. Without one the object keeps its size.</summary>
    public Vector2 targetScale { get; init; }
    public Vector2 actualScale { get; init; } = Vector2.One;
    /// <summary>The motion that pauses when the pointer lets go, for 1 / speed seconds.</summary>
    public Component? stopAnimationsWhenClicked { get; init; }
    public float speed { get; init; } = 5;

    public void Pressed(Vector2 at)
    {
        if (targetScale == Vector2.Zero) return;
        pulse?.Stop();
        pulse = To(Node.Scale, targetScale);
        pulse.Ended = () => pulse = To(targetScale, actualScale);
    }

    public void Released(Vector2 at, bool inside)
    {
        if (stopAnimationsWhenClicked is not { } animation || !animation.IsEnabled && !isPausing) return;
        (animation.IsEnabled, isPausing) = (false, true);
        StopRoutines();
        Run(TobrinHelper.WaitForSomeNormalTime(1 / speed, GoOn));
    }

    protected override void Disabled()
    {
        if (pulse is { IsOver: false }) Node.Scale = actualScale;
        pulse?.Stop();
        if (isPausing) GoOn();
    }

    private void GoOn() => (stopAnimationsWhenClicked!.IsEnabled, isPausing) = (true, false);

    private Tween To(Vector2 from, Vector2 to) => World.Tweens.Play(Node, Half, t => Node.Scale = Vector2.Lerp(from, to, t), Curve.Linear);
}
