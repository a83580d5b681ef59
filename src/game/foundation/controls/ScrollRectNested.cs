using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>A scroll view within another one. What it can't follow itself, the outer one does: a list in a row of pages.</summary>
public sealed class ScrollRectNested : Scroll
{
    private bool routeToParent;

    /// <summary>Without one, such pulls are lost.</summary>
    public Scroll? parentScrollRect { get; init; }

    public override void Held()
    {
        parentScrollRect?.Held();
        base.Held();
    }

    public override void DragStarted(Vector2 by)
    {
        var (across, upright) = (MathF.Abs(by.X), MathF.Abs(by.Y));
        routeToParent = !Horizontal && across > upright || !Vertical && across < upright;
        if (routeToParent) parentScrollRect?.DragStarted(by);
        else base.DragStarted(by);
    }

    public override void Dragged(Vector2 by)
    {
        if (routeToParent) parentScrollRect?.Dragged(by);
        else base.Dragged(by);
    }

    public override void DragEnded()
    {
        if (routeToParent) parentScrollRect?.DragEnded();
        else base.DragEnded();
        routeToParent = false;
    }
}
