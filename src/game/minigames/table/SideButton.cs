using Festoria.Engine;

namespace Festoria;

/// <summary>A button at the side of the table, such as for undoing a move. It is pale while it can't do anything.</summary>
public sealed class SideButton : Component
{
    private readonly Func<bool> isUseful;
    private readonly Button button;
    private readonly Picture picture;

    /// <param name="isUseful">Returns whether it can do something now; null if it always can.</param>
    public SideButton(string name, string icon, Action tapped, Func<bool>? isUseful = null)
    {
        this.isUseful = isUseful ?? (static () => true);
        (Size, Name) = (new(132), name);
        button = Node.Add(new Button("square/button", () => { if (this.isUseful()) tapped(); else Node.Refuse(); }, Size.X));
        button.Refused = () => Node.Refuse();
        picture = button.Node.Add(new Picture(icon, 87) { At = new(0, 6) });
    }

    protected override void Step()
    {
        if (button.Interactable != isUseful()) button.Interactable = !button.Interactable;
        picture.Tint = Colour.White * (button.Interactable ? 1 : .3f);
    }
}
