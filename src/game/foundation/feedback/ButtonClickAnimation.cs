using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Squeezes a tapped object and does what the tap is for, before or after. A pointer that slips too far taps nothing.</summary>
public sealed class ButtonClickAnimation : Component, ITouch
{
    /// <summary>Half-way between the two sizes lies the object's own: in a little, out a little less, and back.</summary>
    private static readonly Curve Squeeze = new(new CurveKey(0, .5f), new(.35f, .4f), new(.75f, .53f), new(1, .5f));

    private Vector2 mouseStartPos;
    private Tween? press;

    /// <summary>What is squeezed: the component's own object unless another is given.</summary>
    public Node? me { get; init; }
    /// <summary>Seconds.</summary>
    public float speed { get; init; } = .2f;
    public Curve xCurve { get; init; } = Squeeze;
    public Curve yCurve { get; init; } = Squeeze;
    public Vector2 startSize { get; init; } = new(.5f);
    public Vector2 endSize { get; init; } = new(1.5f);
    /// <summary>A press while it still moves begins anew; else it is left out.</summary>
    public bool reanimateOnPress { get; init; } = true;
    public bool execute { get; init; } = true;
    /// <summary>The action waits for the end of the motion.</summary>
    public bool executeAfterAnimation { get; init; }
    /// <summary>How far the pointer may slip between press and release.</summary>
    public float difference { get; init; } = Input.Slip;
    public Action? onClicked { get; set; }

    public void Pressed(Vector2 at) => mouseStartPos = at;

    public void Released(Vector2 at, bool inside) { if (inside && Vector2.Distance(mouseStartPos, at) <= difference) Play(); }

    public void Play()
    {
        if (press is { IsOver: false } && !reanimateOnPress) return;
        press?.Stop();
        if (!executeAfterAnimation) Execute();
        press = World.Tweens.Play(Node, speed, SetSizeWithCurve, Curve.Linear);
        press.Ended = () => { if (executeAfterAnimation) Execute(); };
    }

    public void SetSizeWithCurve(float time) => (me ?? Node).Scale = startSize.Toward(endSize, xCurve.At(time), yCurve.At(time));

    /// <summary>A press that was cut short doesn't keep the next one away.</summary>
    protected override void Disabled()
    {
        if (press is not { IsOver: false }) return;
        press.Stop();
        SetSizeWithCurve(1);
    }

    /// <summary>A button that is out of use moves, but does nothing.</summary>
    private void Execute() { if (execute && Node.Get<Button>() is { Interactable: true }) onClicked?.Invoke(); }
}
