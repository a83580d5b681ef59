using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Lets a button answer only the first tap each time it is shown.</summary>
public sealed class ButtonClickOnce : Component, ITouch
{
    public void Pressed(Vector2 at) { }
    public void Released(Vector2 at, bool inside) { if (inside) DisableButton(); }
    public void DisableButton() => Node.Get<Button>()!.Interactable = false;

    protected override void Enabled() => Node.Get<Button>()!.Interactable = true;
}
