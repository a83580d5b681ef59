using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Asks more of who earns more. Tables are made for slow hands, and a quick one would have won with a third of the guests still to come: his targets lie a little below what he usually brings.
/// Who has not lost for a long time gets hard rounds that ask for all that he can, and less patient guests in the others: a win counts where one may lose.
/// Each loss in a row takes a little from what a round asks for, first down to its table and then below it: his next try is fair, but nobody has to give up.
/// </summary>
public sealed class Ambition : Manager<Ambition>, ICountsDeeds
{
    /// <summary>The first level that asks for more than its table. Before it the player learns.</summary>
    public const int OpensAt = 4;
    /// <summary>The most that is expected of anybody, against the table.</summary>
    private const float Highest = 1.7f, HighestTimed = 4;
    /// <summary>Tables leave more room against the clock: who brings a tenth more elsewhere brings so many tenths more there.</summary>
    private const float Room = 3;
    /// <summary>The share of it that a round asks for.</summary>
    private const float Usual = .9f, Hard = .88f;
    /// <summary>What each further win in a row adds to that of a hard round after so many of them, and the most that they add together. Of what may have to come from combos they raise half as much: who serves everybody feels cheated when he loses.</summary>
    private const float Bolder = .015f, Boldest = .16f;
    private const int Calm = 8;
    /// <summary>What a round may ask for, against what all its guests pay for their dishes: the rest has to come from quick ones in a row.</summary>
    private const float WithCombos = 1.15f, OnlyWithCombos = 1.2f;
    /// <summary>Who brings so much more than the table asks for can serve nearly every dish.</summary>
    private const float Quick = .6f;
    /// <summary>How much the newest round counts: a good one less than a bad one, so that he is asked for what he can be sure of.</summary>
    private const float Good = .3f, GoodAgainstTheClock = .6f, Bad = .8f; // there is a clock only now and then
    /// <summary>What each loss takes from the target, and the least that is left of what the table asks for. From the third one on only the table counts.</summary>
    private const float Mercy = .07f, Least = .7f;
    private const int Hopeless = 3;
    private const string Key = "Ambition", Timed = "AmbitionAgainstTheClock", Lost = "LostInARow", Won = "WonInARow";
    /// <summary>What rounds have asked of him since his last win. He may buy upgrades before he plays: none of them raises what he has read.</summary>
    private readonly Dictionary<LevelConfig, int> read = [];
    /// <summary>The round that he has just lost, and the least that it asks for next: a target that falls far makes the win a present.</summary>
    private (LevelConfig? Row, int Next) lost;

    /// <summary>How many rounds he has lost since his last win.</summary>
    private int Losses { get => World.Preferences.GetInt(Lost); set => World.Preferences.SetInt(Lost, value); }

    /// <summary>How many he has won since his last loss.</summary>
    private int Wins { get => World.Preferences.GetInt(Won); set => World.Preferences.SetInt(Won, value); }

    /// <summary>How much more rounds dare to ask of who hardly ever loses.</summary>
    private float Boldness => Math.Clamp((Wins - Calm) * Bolder, 0, Boldest);

    /// <summary>How much of it guests show by waiting less. A hard round that counts coins asks for more of them instead; where it counts something else, more than all can't be asked for.</summary>
    private static float Hurry(LevelConfig row) => !row.isHard ? 1 : row.levelTarget == LevelTarget.COINS ? 0 : 2;

    /// <summary>Forgets what the player brings.</summary>
    public void Forget()
    {
        foreach (var key in (string[])[Key, Timed, Lost, Won]) World.Preferences.Delete(key);
        read.Clear();
    }

    /// <summary>What a round of the current world asks of this player.</summary>
    public LevelConfig Ask(LevelConfig row)
    {
        var (paid, asked) = (PaidBy(row), Raise(row).targetValue);
        if (paid != null) asked = Math.Min(asked, Most(row, paid.Value));
        if (Losses is > 0 and < Hopeless && row == lost.Row) asked = Math.Max(asked, lost.Next);
        read[row] = asked = Math.Min(asked, read.GetValueOrDefault(row, asked));
        return row with { targetValue = asked, CountsOnCombos = paid < asked, customerWaitTime = row.customerWaitTime * (1 - Hurry(row) * Boldness) };
    }

    /// <summary>The most that a round asks for: little more than all its guests pay. Only the table of a hard round may ask for more.</summary>
    private int Most(LevelConfig row, int paid)
    {
        var share = row.isHard ? OnlyWithCombos + Boldness / 2 : Losses > 0 || Reach(row) == 1 ? 1 : WithCombos;
        return Math.Max((int)(paid * share / 5) * 5, row.isHard ? row.targetValue : 0);
    }

    /// <summary>What all guests of a round pay for their dishes; none where that doesn't matter, or where it can't be played.</summary>
    private int? PaidBy(LevelConfig row)
    {
        if (row is not { levelTarget: LevelTarget.COINS, mainConstraint: MainConstraint.CUSTOMERS }) return null;
        var level = row.level - LevelManager.instance.GetLevelNumberToAdd();
        var kitchen = KitchenFile.Read(World, RestaurantManager.instance.GetRestaurantConfig(level)!.restaurantID);
        return LevelCheck.Fault(row, kitchen, level) == null ? kitchen.PriceOf(row.orderDishes) : null;
    }

    /// <summary>What a round of a season asks of him. Likes are asked for as the table has it, and a dish may always be missed.</summary>
    public LevelConfig Raise(LevelConfig row)
    {
        if (Losses == 0) return RaiseFully(row);
        var (table, raised) = (row.targetValue * Math.Max(Least, 1 - Mercy * (Losses - 1)), Losses < Hopeless ? RaiseFully(row).targetValue * (1 - Mercy * Losses) : 0);
        return row with { targetValue = Math.Max(1, Round(row, MathF.Max(table, raised))) };
    }

    private static int Round(LevelConfig row, float target) => row.levelTarget == LevelTarget.COINS ? (int)target / 5 * 5 : (int)target;

    private LevelConfig RaiseFully(LevelConfig row)
    {
        var (reach, share) = (Reach(row), row.isHard ? Hard + Boldness : Usual);
        return reach == 1 || row.level < OpensAt ? row : row switch
        {
            { levelTarget: LevelTarget.LIKES } => row,
            { levelTarget: LevelTarget.COINS } => row with { targetValue = Math.Max(row.targetValue, (int)(row.targetValue * reach * share / 5) * 5) },
            { mainConstraint: MainConstraint.TIME } => row with { targetValue = Math.Max(row.targetValue, (int)(row.targetValue * reach * share)) }, // guests come as long as the clock runs
            _ => row with { targetValue = row.targetValue + (int)(Math.Max(0, row.orderDishes.Sum(static dish => dish.dishCount) - 1 - row.targetValue) * MathF.Min(1, (reach - 1) / Quick)) },
        };
    }

    /// <summary>What the player brings, against what tables ask for. Against the clock it is another measure: there he is paid for pace alone.</summary>
    private float Reach(LevelConfig row) => World.Preferences.GetFloat(KeyOf(row), missing: 1 + Room * (World.Preferences.GetFloat(Key, missing: 1) - 1)); // only the clock's may be missing alone

    private static string KeyOf(LevelConfig row) => row.mainConstraint == MainConstraint.TIME ? Timed : Key;

    public void Count(Deed deed, int amount, string what)
    {
        if (deed is not (Deed.LevelLost or Deed.LevelWon)) return;
        (Losses, Wins) = deed == Deed.LevelLost ? (Losses + 1, 0) : (0, Wins + 1);
        if (Losses == 0) read.Clear();
        var (levels, game) = (LevelManager.instance, GamePlayManager.instance);
        if (Losses > 0 && game != null && levels.TableRow is { } row) lost = (row, Round(row, game.levelConfig.targetValue * (1 - Mercy)));
        if (Losses > 0 || levels.occasion is not { Row.levelTarget: not LevelTarget.LIKES } || game == null || BoostManager.instance.isPriceDoubler || levels.TableRow is not { } table) return;
        var isTimed = table.mainConstraint == MainConstraint.TIME;
        if (!isTimed && table.levelTarget != LevelTarget.COINS) return;
        var (before, now) = (Reach(table), (float)game.Progress / table.targetValue * (isTimed ? table.constraintValue / MathF.Max(1, table.constraintValue - game.currentLevelTime) : 1));
        World.Preferences.SetFloat(KeyOf(table), Math.Clamp(before + (now < before ? Bad : isTimed ? GoodAgainstTheClock : Good) * (now - before), 1, isTimed ? HighestTimed : Highest));
    }
}
