using System.Numerics;

namespace Festoria;

public static class VectorExtension
{
    /// <summary>Goes straight to a place, but no farther than so many pixels and never past it.</summary>
    public static Vector2 Toward(this Vector2 from, Vector2 to, float atMost)
    {
        var way = Vector2.Distance(from, to);
        return way <= atMost ? to : from + (to - from) * (atMost / way);
    }
}
