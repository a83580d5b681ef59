using Try = (int Level, Festoria.LevelConfig Row, Festoria.Levels.Outcome Outcome);

namespace Festoria.Levels;

/// <summary>
/// Players who have gone through a whole restaurant with real coins: those of all paces, those who come with an empty purse and take no gifts,
/// those who buy nothing, and those who play all parts.
/// </summary>
public sealed class Crowd(Menu menu, List<LevelConfig> rows)
{
    /// <summary>How many levels are played by those who come with an empty purse.</summary>
    public const int Poverty = 15;
    private const int Few = 3, Many = 8;

    private readonly Career[] all = Go(
    [
        // nobody is a beginner any more in a later world
        .. menu.HandAt(1, Hand.Beginner) == menu.HandAt(1, Hand.Slow) ? [] : Seeds(Few).Select(seed => new Career(menu, rows, Hand.Beginner, seed) { TakesGifts = true }),
        .. Seeds(Few).Select(seed => new Career(menu, rows, Hand.Slow, seed) { TakesGifts = true }),
        .. Seeds(Many).Select(seed => new Career(menu, rows, Hand.Practised, seed) { TakesGifts = true }),
    ]);

    /// <summary>Those who go from key to key.</summary>
    public IReadOnlyList<Career> All => all;
    public Career[] Beginners => all[..Few];
    public Career[] Slow => all[^(Few + Many)..^Many];
    public Career[] Practised => all[^Many..];
    public Career[] Bare { get => field ??= Go([.. Seeds(Few).Select(seed => new Career(menu, rows, Hand.Slow, seed) { Buys = false, GivesUpAfter = 1 })]); }
    public Career[] Thorough { get => field ??= Go([.. Seeds(Few).Select(seed => new Career(menu, rows, Hand.Practised, seed) { IsThorough = true })]); }
    public Career[] Poor { get => field ??= Go([.. Seeds(Few).Select(seed => new Career(menu, rows, Hand.Slow, seed) { IsPoor = true, Until = Poverty })]); }
    public Career[] Quick { get => field ??= Go([.. Seeds(Few).Select(seed => new Career(menu, rows, Hand.Quick, seed) { TakesGifts = true })]); }
    /// <summary>All who could get stuck.</summary>
    public IEnumerable<Career> Everybody => [.. all, .. Poor];

    /// <summary>The share of their first tries of which something is true.</summary>
    public static float Share(Career[] players, Func<Try, bool> among, Func<Outcome, bool> isOne) =>
        players.SelectMany(static c => c.FirstTries).Where(among).Select(t => isOne(t.Outcome) ? 1f : 0).DefaultIfEmpty(float.NaN).Average();

    private static IEnumerable<int> Seeds(int count) => Enumerable.Range(1, count);

    private static Career[] Go(Career[] careers) => [.. careers.AsParallel().AsOrdered().Select(static career => career.Run())];
}
