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

    /// <summary>Draws one of several chances; their sum may be anything.</summary>
    /// <returns>The number of the chance that was drawn, counted from 1. A single chance is a percentage, and the answer is 0 for a hit and 1 for a miss.</returns>
    public static int RandomPercentage(this Random random, params ReadOnlySpan<float> percentages)
    {
        if (percentages.Length == 1) return random.NextDouble() * 100 <= percentages[0] ? 0 : 1;
        var total = 0d;
        foreach (var chance in percentages) total += chance;
        var drawn = random.NextDouble() * total;
        for (var i = 0; i < percentages.Length; i++)
        {
            drawn -= percentages[i];
            if (drawn <= 0) return i + 1;
        }
        return percentages.Length;
    }
}
