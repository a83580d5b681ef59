using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Makes a row of settings a switch: a tap anywhere on it slides the knob over.</summary>
/// <param name="at">Where in the row the knob's track lies.</param>
public sealed class Switch(bool isOn, Action switched, Vector2 at) : Component, ITouch
{
    private const float Reach = 35;
    private Picture on = null!, knob = null!;
    private Label word = null!;
    private Tween? motion;
    private float place = isOn ? 1 : 0;

    public bool IsOn { get; private set; } = isOn;

    protected override void Created()
    {
        var track = Node.Add(new Picture("toggle/off") { At = at }).Node;
        on = track.Add(new Picture("toggle/on"));
        word = track.Add(new Label("", TextStyles.Count with { Size = 25 }));
        knob = track.Add(new Picture("toggle/knob"));
        Slide(place);
    }

    public void Pressed(Vector2 at)
    {
        IsOn = !IsOn;
        switched();
        motion?.Stop();
        var (from, to) = (place, IsOn ? 1f : 0f);
        motion = World.Tweens.Play(Node, .25f, t => Slide(from + (to - from) * t), Curve.OutBack, real: true);
    }

    private void Slide(float to)
    {
        place = to;
        knob.At = new((to * 2 - 1) * Reach, 1);
        on.Tint = Colour.White * to;
        (word.Text, word.At) = to > .5f ? ("ON", new Vector2(-28, 0)) : ("OFF", new Vector2(27, 0));
    }
}
