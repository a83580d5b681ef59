namespace Festoria;

public static class RandomExtension
{
    /// <summary>Draws one of several chances; their sum may be anything.</summary>
    /// <returns>Its place, counted from 1. A single chance is out of a hundred: 0 is a hit and 1 a miss.</returns>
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
