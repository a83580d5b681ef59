namespace Festoria;

/// <summary>The levels of a world, three rows for each. A table may begin with a later restaurant of its world: then its first row names its level.</summary>
/// <param name="levelsBefore">How many levels the worlds before this one have.</param>
public sealed class LevelTable(List<LevelConfig> rows, int? levelsBefore = null)
{
    public const int Parts = 3;

    /// <summary>The first level of the table, counted from 0 within the world.</summary>
    private readonly int first = levelsBefore != null && rows is [{ level: > 0 } row, ..] ? row.level - 1 - levelsBefore.Value : 0;

    /// <summary>The row of a part of a level; none when the table doesn't have it.</summary>
    public LevelConfig? Row(int level, int part) => rows.ElementAtOrDefault((level - first) * Parts + Math.Clamp(part, 0, Parts - 1));
}
