using System.Numerics;

namespace Festoria.Engine;

/// <summary>Lays an object's children side by side around its middle, and takes on the size of them all.</summary>
public sealed class Row(float gap) : Component
{
    protected internal override void LateStep() => Size = Line.Arrange(Node, gap, upright: false);
}

/// <summary>Lays an object's children one below the other around its middle, and takes on the size of them all.</summary>
public sealed class Column(float gap) : Component
{
    protected internal override void LateStep() => Size = Line.Arrange(Node, gap, upright: true);
}

internal static class Line
{
    /// <summary>Children that are off take no room. They keep their place across the line.</summary>
    public static Vector2 Arrange(Node node, float gap, bool upright)
    {
        var (length, width) = (-gap, 0f);
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i] is { IsActive: true } child) (length, width) = (length + gap + Along(child, upright), MathF.Max(width, upright ? child.Size.X : child.Size.Y));
        var edge = -length / 2;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is not { IsActive: true } child) continue;
            var along = Along(child, upright);
            child.At = upright ? new(child.At.X, -edge - along * (1 - child.Pivot.Y)) : new(edge + along * child.Pivot.X, child.At.Y);
            edge += along + gap;
        }
        return upright ? new(width, length) : new(length, width);
    }

    private static float Along(Node child, bool upright) => upright ? child.Size.Y : child.Size.X;
}
