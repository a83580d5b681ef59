using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Darkens a button while it is pressed.</summary>
public sealed class CloseButtonPressedColorChange : Component, ITouch
{
    private static readonly Colour PressedColor = "#808080";

    public void Pressed(Vector2 at) => Node.Get<Picture>()!.Tint = PressedColor;
    public void Released(Vector2 at, bool inside) => Node.Get<Picture>()!.Tint = Colour.White;

    protected override void Disabled() => Node.Get<Picture>()!.Tint = Colour.White;
}
