namespace Festoria.Levels;

/// <summary>
/// Goes through a restaurant as its players will, and sets each part when they come to it: with the upgrades that they have by then. One player is practised, the other is slow; both take the gifts of the day.
/// </summary>
public sealed class Walk(Menu menu, Shop shop)
{
    /// <summary>In the first levels of the game nobody loses.</summary>
    public const int Taught = 4;
    private const float More = 1.1f, Most = 1.35f;

    private readonly Buyer good = new(menu, shop.Steps) { TakesGifts = true }, slow = new(menu, shop.Steps) { TakesGifts = true };
    /// <summary>The last part that had a key.</summary>
    private Draft? last;

    /// <summary>What the slow player has bought, and before which level.</summary>
    public Dictionary<Step, int> Bought => slow.Bought.ToDictionary(static b => b.Step, static b => b.Level);

    public List<LevelConfig> Set(Planner planner)
    {
        var levels = planner.Plan();
        List<LevelConfig> rows = [.. levels.SelectMany(static parts => parts).Select(draft => draft.Ask(new Wishes(menu).Worth(draft.Dishes, new Dictionary<string, int>())).Row)];
        foreach (var (i, parts) in levels.Index())
        {
            var (level, way) = (i + 1, default(Draft));
            foreach (var part in parts)
            {
                if (way == null)
                {
                    good.Buy(level);
                    slow.Buy(level);
                }
                var tuner = new Tuner(menu, new(Hand.Practised, good.Owns), IsTaught(level) ? Newcomer(level) : new(menu.HandAt(level, Hand.Slow), slow.Owns));
                var draft = way == null ? Lead(planner, tuner, level, part) : tuner.Ask(part.Target == LevelTarget.LIKES && way.Target != LevelTarget.LIKES ? tuner.Wait(Follow(part, way)) : Follow(part, way), isTaught: false);
                rows[Table.IndexOf(level, part.Part)] = draft.Row;
                if (way != null) continue;
                var pay = menu.PayAt(rows, level);
                good.Win(draft.Pays.Good, pay);
                slow.Win(draft.Pays.Slow, pay);
                if (part.HasKey) way = draft;
            }
        }
        return rows;
    }

    /// <summary>A beginner who has bought nothing but what the first lesson of the shop does.</summary>
    private Player Newcomer(int level) => new(menu.HandAt(level, Hand.Beginner), level == 1 ? [] : shop.Steps.Where(step => menu.IsLesson(step.Piece, step.Number)).ToDictionary(static step => step.Piece.itemId, static step => step.Number));

    private bool IsTaught(int level) => menu.IsFirst && level <= Taught;

    /// <summary>A part on the way to the next level. When it would ask for less than it should beside the last one, its guests order more.</summary>
    private Draft Lead(Planner planner, Tuner tuner, int level, Draft part)
    {
        for (var more = More; ; more *= More)
        {
            var draft = tuner.Wait(tuner.Call(part, Twist.Of(menu, level)), Twist.Of(menu, level).Patience, IsTaught(level));
            if (menu.IsThird(level, part.Part)) draft = draft with { Patience = Menu.PatienceOfThird };
            draft = tuner.Ask(draft, IsTaught(level));
            if (!part.HasKey) return draft;
            if (last == null || more > Most || !draft.Row.Outranks(last.Row) || draft.Value > last.Value) return last = draft;
            part = planner.Begin(level, part.Part, more);
        }
    }

    /// <summary>A part beside the way is like the one with the key: guests are as patient, and come as quickly.</summary>
    private static Draft Follow(Draft draft, Draft way) => draft with
    {
        Gap = way.Gap, Variation = way.Variation, Patience = way.Patience, Rule = way.Rule, Seconds = way.Seconds,
    };
}
