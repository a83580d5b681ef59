using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Squeezes a tapped object and calls its action, before or after the motion. A pointer that slips too far makes no tap.</summary>
public sealed class ButtonClickAnimation : Component, ITouch
{
    /// <summary>The object shrinks a little, grows a little less, and returns to its own size, which lies half-way between the two sizes.</summary>
    private static readonly Curve Squeeze = new(new CurveKey(0, .5f), new(.35f, .4f), new(.75f, .53f), new(1, .5f));

    private Vector2 mouseStartPos;
    private Tween? press;

    /// <summary>The object that is squeezed; the component's own when none is given.</summary>
    public Node? me { get; init; }
    /// <summary>Seconds.</summary>
    public float speed { get; init; } = .2f;
    public Curve xCurve { get; init; } = Squeeze;
    public Curve yCurve { get; init; } = Squeeze;
    public Vector2 startSize { get; init; } = new(.5f);
    public Vector2 endSize { get; init; } = new(1.5f);
    /// <summary>Whether a press during the motion begins it anew. Otherwise that press is ignored.</summary>
    public bool reanimateOnPress { get; init; } = true;
    public bool execute { get; init; } = true;
    /// <summary>Whether the action waits for the end of the motion.</summary>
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

    /// <summary>An object that is switched off during the motion gets its own size back.</summary>
    protected override void Disabled()
    {
        if (press is not { IsOver: false }) return;
        press.Stop();
        SetSizeWithCurve(1);
    }

    /// <summary>Calls the action, unless the button is out of use.</summary>
    private void Execute() { if (execute && Node.Get<Button>() is { Interactable: true }) onClicked?.Invoke(); }
}
