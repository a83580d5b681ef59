using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>A scroll view within another one, such as a list on one of several pages side by side. A pull in a direction in which it can't scroll moves the outer one.</summary>
public sealed class ScrollRectNested : Scroll
{
    private bool routeToParent;

    /// <summary>The outer scroll view. Without one, pulls in the other direction do nothing.</summary>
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
