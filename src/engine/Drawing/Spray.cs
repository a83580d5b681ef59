using System.Numerics;

namespace Festoria.Engine;

/// <summary>A range from which a number is drawn at random, each time anew.</summary>
public readonly record struct Spread(float Least, float Most)
{
    public static implicit operator Spread(float always) => new(always, always);
    public static implicit operator Spread((float Least, float Most) ends) => new(ends.Least, ends.Most);

    public float Draw(Random random) => At(random.NextSingle());
    /// <param name="part">From 0 for the least to 1 for the most.</param>
    public float At(float part) => Least + (Most - Least) * part;
}

/// <summary>What an effect is made of: how its particles look, where they fly, how many there are. In pixels, seconds and degrees.</summary>
/// <param name="Sprites">Each particle shows one of them, chosen at random.</param>
public sealed record Spray(params string[] Sprites)
{
    /// <summary>Number of particles that appear at once at the beginning.</summary>
    public int Burst { get; init; }
    /// <summary>Number of particles that appear in a second while it plays.</summary>
    public float Rate { get; init; }
    /// <summary>Whether it runs on real time, and so goes on while the game stands still, as on the screen that ends a level.</summary>
    public bool IsReal { get; init; }
    public Spread Life { get; init; } = 1;
    /// <summary>Width of a particle.</summary>
    public Spread Size { get; init; } = 40;
    /// <summary>Size of the box around the object in which particles appear.</summary>
    public Vector2 Area { get; init; }
    /// <summary>The direction in which they fly: 0 to the right, 90 upwards.</summary>
    public Spread Direction { get; init; } = (0, 360);
    public Spread Speed { get; init; }
    /// <summary>Acceleration, such as gravity: (0, -900) lets them fall.</summary>
    public Vector2 Pull { get; init; }
    /// <summary>How quickly the air stops them; 0 never.</summary>
    public float Drag { get; init; }
    public Spread Angle { get; init; }
    public Spread Turn { get; init; }
    /// <summary>How often they flip over in a second, like paper.</summary>
    public Spread Flip { get; init; }
    /// <summary>Factor of the size over a particle's life, from 0 to 1.</summary>
    public Curve Swell { get; init; } = new(new CurveKey(0, 1));
    /// <summary>Colour over a particle's life, from 0 to 1.</summary>
    public Gradient Fade { get; init; } = new((0, Colour.White), (.7f, Colour.White), (1, default));
    /// <summary>Each particle has one of these colours, chosen at random and multiplied by its fade.</summary>
    public Colour[] Tints { get; init; } = [Colour.White];
}
