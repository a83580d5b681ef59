using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Scales its object from one size to another, on real time. A curve that goes beyond 1 makes it overshoot.</summary>
public sealed class AnimateScaleWithCurve : CurveMotion
{
    private float timer;

    /// <summary>Seconds of game time before it begins.</summary>
    public float animationStartDelay { get; init; }
    public Vector2 startSize { get; set; }
    public Vector2 endSize { get; set; } = Vector2.One;
    /// <summary>The object's size while the motion is switched off.</summary>
    public Vector2 onDisableSize { get; set; } = Vector2.One;
    /// <summary>Other ways in which it can run. To begin one: switch it off, choose, switch it on.</summary>
    public ScaleAnimationProfiles?[] scaleAnimationProfiles { get; init; } = [];

    protected override bool IsReal => true;

    protected override void Enabled() => (timer, Node.Scale) = (0, startSize);

    public void Animate()
    {
        IsEnabled = true;
        Node.Scale = startSize;
    }

    /// <summary>Chooses one of the other ways. A number that has none changes nothing.</summary>
    public void SetProfile(int profileIndex)
    {
        if (scaleAnimationProfiles[profileIndex] is not { } profile) return;
        Take(profile);
        (startSize, endSize, onDisableSize) = (profile.startSize, profile.endSize, profile.onDisableSize);
    }

    protected override void Step()
    {
        if (timer < animationStartDelay) timer += Clock.Delta;
        else base.Step();
    }

    protected override void Show(float time) => Node.Scale = startSize + (endSize - startSize) * animationCurve.At(time);

    public override void Reset()
    {
        base.Reset();
        Node.Scale = onDisableSize;
    }
}

public sealed record ScaleAnimationProfiles(Vector2 startSize, Vector2 endSize, Vector2 onDisableSize) : CurveProfile;
