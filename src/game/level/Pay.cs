namespace Festoria;

/// <summary>
/// What a level pays: the measure for all that is given. Tables name coins in levels, and the other kinds are worth as much in a kitchen of the middle of the game:
/// <code>
/// a tenth     coins 0.1    4 gems
/// a fifth     coins 0.2    8 gems    a lollipop
/// two fifths  coins 0.4   16 gems    1 Serve one
/// a half      coins 0.5   20 gems                                30 minutes of free lives
/// a level     coins 1     40 gems    1 of the other boosters     an hour
/// </code>
/// A puzzle or a small pleasure brings a tenth, a task of the day a quarter, a film a half,
/// what comes once a day a whole one, and a prize that takes days several: it shall change what the player does next.
/// </summary>
public static class Pay
{
    /// <summary>As many gems are worth a level.</summary>
    public const int Gems = 40;
    /// <summary>Coins where no level has a key, as in a table that is still being made.</summary>
    private const int Least = 100;
    /// <summary>The levels that count: these of the first ones at least, and no more than these of the last.</summary>
    private const int Few = 2, Last = 4;

    /// <summary>
    /// The coins of a usual level: what the last ones ask for that the player has reached in a restaurant, where they have their key.
    /// A new kitchen pays less than the one before, and so do its gifts: else nobody would need to cook there.
    /// </summary>
    /// <param name="rows">All parts of the levels of the restaurant, in order.</param>
    /// <param name="level">The newest one, counted from 1 within it.</param>
    public static int Of(IReadOnlyList<LevelConfig> rows, int level)
    {
        var usual = rows.Where(static row => row is { hasKey: true, isHard: false, levelTarget: LevelTarget.COINS }).ToArray();
        if (usual.Length == 0) return Least;
        var reached = usual.Count(row => row.level - rows[0].level < level);
        return Round(usual.Take(Math.Max(reached, Few)).TakeLast(Last).Average(static row => row.targetValue));
    }

    /// <summary>An amount that is easily read.</summary>
    public static int Round(double coins)
    {
        var step = coins switch { < 100 => 5, < 1000 => 10, _ => 50 };
        return Math.Max(step, (int)Math.Round(coins / step) * step);
    }
}
