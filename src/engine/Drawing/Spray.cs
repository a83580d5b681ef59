using System.Numerics;

namespace Festoria.Engine;

/// <summary>A number that is drawn anew each time: anything from the least to the most.</summary>
public readonly record struct Spread(float Least, float Most)
{
    public static implicit operator Spread(float always) => new(always, always);
    public static implicit operator Spread((float Least, float Most) ends) => new(ends.Least, ends.Most);

    public float Draw(Random random) => Least + (Most - Least) * random.NextSingle();
}

/// <summary>What an effect is made of: how its particles look, where they fly, how many there are. In pixels, seconds and degrees.</summary>
/// <param name="Sprites">Each particle takes one of them.</param>
public sealed record Spray(params string[] Sprites)
{
    /// <summary>How many come at once when it begins.</summary>
    public int Burst { get; init; }
    /// <summary>How many come in a second while it plays.</summary>
    public float Rate { get; init; }
    /// <summary>Flies on while the game stands still, as on the screen that ends a level.</summary>
    public bool IsReal { get; init; }
    public Spread Life { get; init; } = 1;
    /// <summary>Width of a particle.</summary>
    public Spread Size { get; init; } = 40;
    /// <summary>The box around the object in which they begin.</summary>
    public Vector2 Area { get; init; }
    /// <summary>Where they fly: 0 to the right, 90 upwards.</summary>
    public Spread Direction { get; init; } = (0, 360);
    public Spread Speed { get; init; }
    /// <summary>What pulls them, in pixels a second more each second: a fall is below 0 in height.</summary>
    public Vector2 Pull { get; init; }
    /// <summary>How quickly the air stops them; 0 never.</summary>
    public float Drag { get; init; }
    public Spread Angle { get; init; }
    public Spread Turn { get; init; }
    /// <summary>How often a second they flip over, like paper.</summary>
    public Spread Flip { get; init; }
    /// <summary>What becomes of the size over a life.</summary>
    public Curve Swell { get; init; } = new(new CurveKey(0, 1));
    /// <summary>What becomes of the colour over a life.</summary>
    public Gradient Fade { get; init; } = new((0, Colour.White), (.7f, Colour.White), (1, default));
    /// <summary>Each particle takes one of them, below its fade.</summary>
    public Colour[] Tints { get; init; } = [Colour.White];
}
