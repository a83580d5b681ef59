using System.Numerics;
using static Festoria.Design;

namespace Festoria;

/// <summary>A stone in the lava, and who stands where on it. They lie in two rows, from the start at the left to the goal at the right.</summary>
/// <param name="Number">0 for the start, where everybody is; the last one is the goal.</param>
public readonly record struct LavaStone(int Number)
{
    public const int Count = LavaEventModel.TotalLevels + 1;
    private const float Golden = 2.399963f; // the angle between two seeds of a sunflower
    private const int Crowded = 60; // so many need the whole stone
    private const int Rows = 12;

    public bool IsGoal => Number == Count - 1;
    /// <summary>How wide it is. The start has room for a hundred.</summary>
    public float Width => Number == 0 ? 440 : IsGoal ? 380 : 306;
    /// <summary>The middle of its upper side.</summary>
    public Vector2 Top => Place(Number == 0 ? 232 : 225 + 210 * Number, Number % 2 == 0 ? 756 : 556);
    /// <summary>How far a foot can be from there.</summary>
    private Vector2 Room => new(.41f * Width, .12f * Width);

    /// <summary>The place of one of many: like the seeds of a sunflower, so that a crowd looks like one.</summary>
    public Vector2 PlaceOf(int i, int count)
    {
        var (sin, cos) = MathF.SinCos(i * Golden);
        return Top + Room * new Vector2(cos, sin) * MathF.Sqrt((i + .5f) / Math.Max(count, Crowded));
    }

    /// <summary>Whoever stands further in front is drawn over the others.</summary>
    public int OrderOf(Vector2 place) => 2 + (int)Math.Clamp(Rows * (.5f - (place.Y - Top.Y) / (2 * Room.Y)), 0, Rows);

    /// <summary>The player stands before all others.</summary>
    public Vector2 Front => Top - new Vector2(0, Room.Y + 6);
    public const int FrontOrder = Rows + 3;

    /// <summary>A place in the lava beside it. Most who miss a stone jump short.</summary>
    public Vector2 Beside(Random luck)
    {
        var side = luck.NextSingle() < .7f ? -1 : 1;
        return Top + new Vector2(side * (.5f * Width + 16 + 92 * luck.NextSingle()), 56 - 170 * luck.NextSingle());
    }
}
