using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Scales its own object in and out, on game time, over the background that all popups of this kind share.</summary>
public sealed class PopUpAnimation : Component
{
    private Tween? scaling;

    public Vector2 startSize { get; init; }
    public Vector2 endSize { get; init; } = Vector2.One;
    /// <summary>Seconds.</summary>
    public float inSpeed { get; init; } = 1;
    public float outSpeed { get; init; } = 1;
    public Curve animationInCurve { get; init; } = Curve.Out;
    public Curve animateOutCurve { get; init; } = Curve.In;
    public bool animateInOnEnable { get; init; } = true;

    public void AnimateIn(Action? action = null)
    {
        PopUpBlackBGAnimation.instance?.FadeIn();
        SimpleAnimateIn(action);
    }

    public void AnimateOut(Action? action = null)
    {
        PopUpBlackBGAnimation.instance?.FadeOut();
        SimpleAnimateOut(action);
    }

    /// <summary>Leaves the background alone.</summary>
    public void SimpleAnimateIn(Action? action = null) => Resize(startSize, endSize, inSpeed, animationInCurve, action);
    public void SimpleAnimateOut(Action? action = null) => Resize(endSize, startSize, outSpeed, animateOutCurve, action);

    protected override void Enabled() { if (animateInOnEnable) AnimateIn(); }
    protected override void Disabled() => scaling?.Stop();

    private void Resize(Vector2 from, Vector2 to, float seconds, Curve curve, Action? action)
    {
        scaling?.Stop();
        scaling = World.Tweens.Play(Node, seconds, t => Node.Scale = Vector2.Lerp(from, to, Math.Clamp(t, 0, 1)), curve);
        scaling.Ended = action;
    }
}

/// <summary>The dark background that popups share. It hides itself until one comes.</summary>
public sealed class PopUpBlackBGAnimation : Manager<PopUpBlackBGAnimation>
{
    private Tween? fading;
    private Picture myImage = null!;
    private bool isInAnimation;

    public Colour startColor { get; init; }
    public Colour endColor { get; init; } = (Colour)"#2a0d18" * .7f;
    /// <summary>Fades in a second.</summary>
    public float inSpeed { get; init; } = 1;
    public float outSpeed { get; init; } = 1;
    public Curve animationInCurve { get; init; } = Curve.Linear;

    protected override void Created()
    {
        myImage = Node.Get<Picture>()!;
        Node.IsActive = false;
    }

    /// <summary>A second popup over the first finds it dark already.</summary>
    public void FadeIn()
    {
        if (isInAnimation) return;
        (isInAnimation, Node.IsActive) = (true, true);
        Fade(startColor, endColor, inSpeed);
    }

    public void FadeOut()
    {
        isInAnimation = false;
        Fade(endColor, startColor, outSpeed).Ended = () => Node.IsActive = false;
    }

    private Tween Fade(Colour from, Colour to, float speed)
    {
        fading?.Stop();
        return fading = World.Tweens.Play(Node, 1 / speed, t => myImage.Tint = Colour.Between(from, to, t), animationInCurve);
    }
}
