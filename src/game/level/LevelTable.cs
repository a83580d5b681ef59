namespace Festoria;

/// <summary>The levels of a world, three rows for each. Levels that can't be played yet have none.</summary>
public sealed class LevelTable
{
    public const int Parts = 3;
    private readonly Dictionary<(int Level, int Part), LevelConfig> rows = [];

    /// <param name="levelsBefore">How many levels the worlds before this one have: then each row says which part it belongs to. Without it the rows belong to the first levels, in their order.</param>
    public LevelTable(IEnumerable<LevelConfig> rows, int? levelsBefore = null)
    {
        foreach (var (i, row) in rows.Index()) this.rows[levelsBefore is { } before ? (row.level - 1 - before, Math.Max(row.subLevel, 1) - 1) : (i / Parts, i % Parts)] = row;
    }

    /// <summary>The row of a part of a level, both counted from 0; none when the table doesn't have it.</summary>
    public LevelConfig? Row(int level, int part) => rows.GetValueOrDefault((level, Math.Clamp(part, 0, Parts - 1)));
}
