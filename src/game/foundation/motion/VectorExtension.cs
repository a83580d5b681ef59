using System.Numerics;

namespace Festoria;

public static class VectorExtension
{
    /// <summary>A size between two others; width and height each have a share of the way of their own.</summary>
    public static Vector2 Toward(this Vector2 from, Vector2 to, float shareOfWidth, float shareOfHeight) =>
        from + (to - from) * Vector2.Clamp(new(shareOfWidth, shareOfHeight), Vector2.Zero, Vector2.One);

    /// <summary>The point that lies so many pixels nearer to a place, but never beyond it.</summary>
    public static Vector2 Toward(this Vector2 from, Vector2 to, float atMost)
    {
        var way = Vector2.Distance(from, to);
        return way <= atMost ? to : from + (to - from) * (atMost / way);
    }
}
