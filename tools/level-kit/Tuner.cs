namespace Festoria.Levels;

/// <summary>Somebody who comes to a part.</summary>
/// <param name="Kitchen">The upgrades that he has by then.</param>
public sealed record Player(Hand Hand, Dictionary<string, int> Kitchen);

/// <summary>
/// Makes a part as tense as it has to be for practised people, and winnable for slow ones. Robots find out how long guests have to wait, and what can be reached.
/// </summary>
/// <param name="good">A practised player.</param>
/// <param name="slow">One who is not. Where the game teaches, a beginner.</param>
/// <param name="isTaught">Here it teaches: nobody loses.</param>
/// <param name="isNew">Its players are new here: they have not all bought the same upgrades first, and don't know yet that rows of dishes pay.</param>
public sealed class Tuner(Menu menu, Player good, Player slow, bool isTaught = false, bool isNew = false)
{
    /// <summary>Seconds that guests wait at least and at most.</summary>
    public const int Shortest = 15, Longest = 90;
    /// <summary>
    /// How much patience the least patient guest of a practised player has left: below <see cref="PatienceMeter.Good"/> his face turns yellow.
    /// Where nobody may leave, somebody nearly does; where players are new, there is more time; and where the game teaches, a beginner has so much left.
    /// </summary>
    private const float Rest = .27f, RestOfLoyal = .1f, RestOfLikes = .57f, RestOfNew = .43f, RestOfTaught = .6f;
    /// <summary>The share of his first tries that a practised player loses.</summary>
    public const float Losses = .2f;
    private const float HardLosses = .28f;
    private const float TimedLosses = .3f;
    /// <summary>The share of them that a slow one may lose, and how many of his guests may leave.</summary>
    private const float SlowLosses = .6f, SlowHardLosses = .9f, SlowTimedLosses = .88f, SlowMisses = .75f, Lost = .6f;
    /// <summary>How often a rule may be broken, by a practised player and by a slow one.</summary>
    private const float Slips = .25f, SlowSlips = .85f;
    /// <summary>The share of what everybody reaches that is asked for where the game teaches.</summary>
    private const float Gentle = .85f;
    /// <summary>The same where players are new.</summary>
    private const float Mercy = .9f;
    /// <summary>Seconds of a round against the clock: so few that nobody has won long before the end.</summary>
    private const int Clock = 40, ClockOfSeason = 30;
    /// <summary>The time from one guest to the next, against what a practised player needs for one: the house fills at once, and a free chair is soon taken.</summary>
    private const float Haste = .25f, ShortestGap = .8f, LongestGap = 2;
    /// <summary>How often robots play, how often guests' patience is measured, and how often it is made longer where a part is too hard.</summary>
    private const int Few = 6, Many = 14, Rounds = 3, Slower = 5;
    /// <summary>The share of first tries that he should lose at least where dishes or likes count, how often patience is made shorter for that, and how much.</summary>
    private const float Missed = .08f, Shorter = .88f;
    private const int Quicker = 3;

    /// <summary>Sets how quickly guests come, and what a part has of the character of its level.</summary>
    public Draft Call(Draft draft, Twist twist)
    {
        var work = Middle(Play(draft, good, Few), static o => o.Seconds / Math.Max(1, o.Guests));
        var gap = MathF.Round(Math.Clamp(work * Haste / twist.Haste, ShortestGap, LongestGap) * 5) / 5;
        var isTimed = twist.IsTimed && (!draft.HasKey || draft.Part == 1);
        return draft with { Gap = gap, Variation = twist.InGroups ? gap : .5f, Rule = twist.Rule, Seconds = !isTimed ? 0 : menu.Event != null ? ClockOfSeason : Clock };
    }

    /// <summary>Lets guests wait so long that a practised player has to hurry, and a slow one loses hardly anybody.</summary>
    /// <param name="patience">How much longer than usual they do.</param>
    public Draft Wait(Draft draft, float patience = 1)
    {
        var rest = RestOf(draft);
        draft = draft with { Patience = Longest / 2 };
        for (var round = 0; round < Rounds; round++)
        {
            var lowest = Middle(Play(draft, isTaught ? slow : good, Few), static o => o.Lowest);
            draft = Longer(draft, lowest > 0 ? (1 - lowest) / (1 - rest) * patience : 1.25f);
        }
        for (var more = 0; more < Slower && IsTooHard(draft); more++) draft = Ease(draft, more);
        if (!IsRuleTooHard(draft)) return isTaught ? draft : Hurry(draft);
        Console.WriteLine($"{menu.Name}, level {draft.Level}-{draft.Part}: {draft.Rule} can't be kept there, and is left out");
        return draft with { Rule = SpecialConstraint.NO_CONSTRAINT };
    }

    /// <summary>Nobody can be asked for more than nearly all dishes or likes. So guests wait less there, until a practised player misses one too many now and then.</summary>
    private Draft Hurry(Draft draft)
    {
        if (!draft.HasKey || draft.Target == LevelTarget.COINS || draft.Seconds > 0) return draft;
        var most = draft.Ask(int.MaxValue).Value;
        for (var less = 0; less < Quicker && At(Play(draft, good, Many), Missed) >= most; less++)
        {
            var shorter = Longer(draft, Shorter);
            if (IsTooHard(shorter) || At(Play(shorter, slow, Many), SlowMisses) < most) break;
            draft = shorter;
        }
        return draft;
    }

    private float RestOf(Draft draft) =>
        isTaught ? RestOfTaught
        : draft.Rule == SpecialConstraint.NO_CUSTOMER_LEFT ? RestOfLoyal
        : draft.Target == LevelTarget.LIKES ? RestOfLikes : isNew ? RestOfNew : Rest;

    /// <summary>Guests wait longer; where it is the food that makes trouble, they also come more slowly.</summary>
    private static Draft Ease(Draft draft, int more) =>
        draft.Rule is SpecialConstraint.NO_BURN or SpecialConstraint.NO_DUSTBIN && more % 2 == 1 ? draft with { Gap = MathF.Round(draft.Gap * 6) / 5 } : Longer(draft, 1.12f);

    private static Draft Longer(Draft draft, float times) => draft with { Patience = Math.Clamp((int)MathF.Round(draft.Patience * times), Shortest, Longest) };

    private bool IsTooHard(Draft draft) =>
        IsRuleTooHard(draft)
        || draft.Rule != SpecialConstraint.NO_CUSTOMER_LEFT && Play(draft, slow, Few).Average(static o => o.Angry) > Lost
        || draft.Target == LevelTarget.LIKES && Reach(draft, Play(draft, good, Few), Play(draft, slow, Few)) < Table.LeastLikes * draft.Guests;

    private bool IsRuleTooHard(Draft draft) =>
        draft.Rule != SpecialConstraint.NO_CONSTRAINT && (Broken(Play(draft, good, Many)) > Slips || Broken(Play(draft, slow, Few)) > SlowSlips);

    /// <summary>Asks for what a practised player hardly ever misses, or now and then where the part is hard, and what a slow one reaches with a few tries.</summary>
    public Draft Ask(Draft draft)
    {
        var tries = draft.HasKey ? Many : Few;
        var (best, able) = (Play(draft, good, tries), Play(draft, slow, tries));
        draft = draft with { Pays = ((int)Middle(best, static o => o.Coins), (int)Middle(able, static o => o.Coins)) };
        if (draft.IsHard || !isNew) return draft.Ask(Math.Min(Reach(draft, best, able), new Wishes(menu).MostOf(draft.Row, good.Kitchen)));
        var asked = isTaught ? Gentle * At(able, 0) : Mercy * Reach(draft, best, able);
        // who serves everybody has won
        return draft.Ask(draft is { Target: LevelTarget.COINS, Seconds: 0 } ? Math.Min(asked, new Wishes(menu).Worth(draft.Dishes, slow.Kitchen)) : asked);
    }

    private static int Reach(Draft draft, Outcome[] best, Outcome[] able)
    {
        var (lost, lostBySlow) = draft.Seconds > 0 ? (TimedLosses, SlowTimedLosses) : draft.IsHard ? (HardLosses, SlowHardLosses)
            : (Losses, draft.Target == LevelTarget.COINS ? SlowLosses : SlowMisses);
        return Math.Min(At(best, lost), At(able, lostBySlow));
    }

    private static float Broken(Outcome[] tries) => tries.Average(static o => o.IsBroken ? 1f : 0);

    private static float Middle(Outcome[] tries, Func<Outcome, float> of) => tries.Select(of).Order().ElementAt(tries.Length / 2);

    /// <summary>What a share of the tries did not get beyond. Those that broke the rule are lost already.</summary>
    private static int At(Outcome[] tries, float share)
    {
        int[] sound = [.. tries.Where(static o => !o.IsBroken).Select(static o => o.Reached).Order()];
        return sound.Length == 0 ? 1 : sound[Math.Clamp((int)(share * tries.Length) - (tries.Length - sound.Length), 0, sound.Length - 1)];
    }

    private Outcome[] Play(Draft draft, Player player, int tries) => Round.Play(menu, draft.Row, player.Kitchen, player.Hand, tries);
}
