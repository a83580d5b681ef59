using System.Numerics;

namespace Festoria;

public static class VectorExtension
{
    /// <summary>A size between two, which takes its own share of the way in width and in height.</summary>
    public static Vector2 Toward(this Vector2 from, Vector2 to, float shareOfWidth, float shareOfHeight) =>
        from + (to - from) * Vector2.Clamp(new(shareOfWidth, shareOfHeight), Vector2.Zero, Vector2.One);

    /// <summary>Goes straight to a place, but no farther than so many pixels and never past it.</summary>
    public static Vector2 Toward(this Vector2 from, Vector2 to, float atMost)
    {
        var way = Vector2.Distance(from, to);
        return way <= atMost ? to : from + (to - from) * (atMost / way);
    }
}
