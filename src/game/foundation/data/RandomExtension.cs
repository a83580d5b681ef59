using System.Numerics;

namespace Festoria;

public static class RandomExtension
{
    /// <summary>A random point, no farther than 1 from the origin.</summary>
    public static Vector2 InCircle(this Random random)
    {
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(random.NextSingle());
    }
}
