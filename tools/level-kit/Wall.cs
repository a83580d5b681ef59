namespace Festoria.Levels;

/// <summary>
/// A key at which practised players get stuck who collect the gifts but watch no films. Films should be a help, not a fee.
/// Players are stuck when they have lost so often in a row that the game suggests a booster.
/// </summary>
/// <param name="Best">The best result of each player until then, from the lowest to the highest.</param>
public sealed record Wall((int Level, int Part) Key, LevelConfig Row, int[] Best)
{
    /// <summary>The share of the players who may get stuck at the same key.</summary>
    public const float Most = 1 / 8f;
    /// <summary>
    /// The number of players who go through the whole restaurant, and the number of others who then try the keys at which too many of the first got stuck,
    /// because that may have been bad luck.
    /// </summary>
    private const int First = 32, Others = 256;

    /// <summary>1 for each player who got stuck, and 0 for the others.</summary>
    public float[] Stuck => Array.ConvertAll(Best, reached => reached < Row.targetValue ? 1f : 0);

    /// <summary>Finds all walls of a restaurant.</summary>
    public static Wall[] Find(Menu menu, List<LevelConfig> rows)
    {
        var suspects = Among(rows.FindAll(static row => row.hasKey), seed: 1, First);
        return suspects.Length == 0 ? [] : Among([.. suspects.Select(static wall => wall.Row)], seed: 1 + First, Others);

        Wall[] Among(List<LevelConfig> keys, int seed, int players)
        {
            var careers = Crowd.Go([.. Enumerable.Range(seed, players)
                .Select(seed => new Career(menu, rows, Hand.Practised, seed) { TakesGifts = true, SkipsFilms = true, Until = menu.LevelOf(keys[^1]) })]);
            return [.. keys.Select(row => (Key: (menu.LevelOf(row), row.subLevel), Row: row))
                .Select(one => new Wall(one.Key, one.Row, [.. careers.Select(career => career.Best[one.Key]).Order()]))
                .Where(static wall => wall.Stuck.Average() > Most)];
        }
    }
}
