namespace Festoria.Levels;

/// <summary>Makes the twenty levels of a season: one part each, without keys and upgrades. They are for everybody who plays now and then, and grow from a handful of guests to a full house.</summary>
public sealed class Season(Menu menu)
{
    private const int Tries = 12, Longest = 90;
    /// <summary>The share of what slow players reach that is asked for, so that three of four win at once.</summary>
    private const float Leeway = .94f;
    private const float Guests = 5, MoreGuests = .48f, Size = 1.35f, MoreSize = .013f, Seconds = .8f;

    private static readonly Twist[] Levels =
    [
        new("the first guests of the season"), new("a little more on each plate"), new("dishes count", Target: LevelTarget.DISHES), new("a first race against the clock", IsTimed: true), new("all that there is by now"),
        new("each like counts", Target: LevelTarget.LIKES), new("nothing may burn", Rule: SpecialConstraint.NO_BURN), new("more dishes, in a better kitchen", Target: LevelTarget.DISHES), new("the clock again", IsTimed: true), new("a full house"),
        new("nobody may leave", Patience: 1.3f, Haste: .8f, Target: LevelTarget.LIKES, Rule: SpecialConstraint.NO_CUSTOMER_LEFT), new("gourmets", Taste: Taste.Rich), new("plain food for many", Taste: Taste.Simple, Target: LevelTarget.DISHES), new("an evening against the clock", IsTimed: true), new("the best kitchen of all"),
        new("likes, and nothing burnt", Target: LevelTarget.LIKES, Rule: SpecialConstraint.NO_BURN), new("the house is full again"), new("a great race", Target: LevelTarget.DISHES, IsTimed: true), new("the eve of the feast"), new("the feast"),
    ];

    private readonly Wishes wishes = new(menu);

    public static int Count => Levels.Length;

    /// <returns>Whether all of them can be won.</returns>
    public bool Make()
    {
        var rows = Enumerable.Range(1, Count).AsParallel().AsOrdered().Select(Plan).ToList();
        bool IsHard(LevelConfig row) => Play(row, Hand.Slow, first: 500).Count(static o => o.IsWon) < Tries / 2;
        // with other luck a rule may be too hard to keep: there it is left out
        for (var i = 0; i < Count; i++) if (rows[i].specialConstraint > 0 && IsHard(rows[i])) rows[i] = rows[i] with { specialConstraint = SpecialConstraint.NO_CONSTRAINT };
        Table.Write(menu, rows);
        var hard = rows.Where(IsHard).Select(static row => row.level).ToArray();
        Console.WriteLine(hard.Length == 0 ? $"{menu.Name} is fine" : $"{menu.Name}: slow players lose most tries at level {string.Join(", ", hard)}");
        return hard.Length == 0;
    }

    private LevelConfig Plan(int level)
    {
        var (twist, growth) = (Levels[level - 1], level - 1);
        var guests = (int)MathF.Round((Guests + MoreGuests * growth) * (twist.IsTimed ? 1.2f : 1));
        var dishes = Wishes.Deal(wishes.Pool(level, twist.Taste), (int)MathF.Round(guests * (Size + MoreSize * growth)), new Random(menu.Name.Length * 100 + level));
        var draft = new Draft(level, 1, HasKey: false, twist.Target, guests, dishes, new()) { Variation = .5f, Rule = twist.Rule };
        var work = Play(draft.Row, Hand.Slow).Average(static o => o.Seconds / Math.Max(1, o.Guests));
        draft = draft with { Gap = MathF.Round(work * .65f / twist.Haste * 5) / 5 };
        draft = draft with { Patience = Math.Clamp((int)(Play(draft.Row, Hand.Slow).Average(static o => o.Wait) * twist.Patience), 45 - Math.Min(growth, 11), Longest) };
        if (twist.IsTimed) draft = draft with { Seconds = (int)MathF.Round(work * guests * Seconds / 5) * 5 };
        while (true)
        {
            var sound = Play(draft.Row, Hand.Slow).Where(static o => !o.IsBroken).Select(static o => o.Reached).Order().ToArray();
            if (sound.Length >= Tries - 1) return draft.Ask(sound[sound.Length / 4] * Leeway).Row;
            // a rule that can't be kept with more time either is left out
            draft = draft.Patience < Longest ? draft with { Patience = draft.Patience * 5 / 4 } : draft with { Rule = SpecialConstraint.NO_CONSTRAINT };
        }
    }

    private Outcome[] Play(LevelConfig row, Hand hand, int first = 0) => Round.Play(menu, row, [], hand, Tries, first);
}
