using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Asks more of who earns more. Tables are made for slow hands, and a quick one would have won with a third of the guests still to come: his targets lie a little below what he usually brings.
/// Who loses a round is asked for what its table says, until he has won one. And who serves everybody has always won, but for rounds that are called hard.
/// </summary>
public sealed class Ambition : Manager<Ambition>, ICountsDeeds
{
    /// <summary>The first level that asks for more than its table. Before it the player learns.</summary>
    public const int OpensAt = 4;
    /// <summary>The most that is expected of anybody, against the table.</summary>
    private const float Most = 1.7f;
    /// <summary>The share of it that a round asks for. Tables of hard rounds ask for more already.</summary>
    private const float Usual = .82f, Hard = .84f, Timed = .95f;
    /// <summary>Who brings so much more than the table asks for can serve nearly every dish.</summary>
    private const float Quick = .6f;
    /// <summary>How much the newest round counts.</summary>
    private const float Newest = .5f;
    private const string Key = "Ambition";
    /// <summary>What rounds have asked of him since his last win. He may buy upgrades before he plays: none of them raises what he has read.</summary>
    private readonly Dictionary<LevelConfig, int> read = [];
    private bool isForgiving;

    /// <summary>What the player brings, against what tables ask for.</summary>
    private float Reach
    {
        get => World.Preferences.GetFloat(Key, missing: 1);
        set => World.Preferences.SetFloat(Key, Math.Clamp(value, 1, Most));
    }

    /// <summary>Forgets what the player brings.</summary>
    public void Forget()
    {
        World.Preferences.Delete(Key);
        read.Clear();
        isForgiving = false;
    }

    /// <summary>What a round of the current world asks of this player.</summary>
    public LevelConfig Ask(LevelConfig row)
    {
        var asked = Limit(row, Raise(row));
        if (read.TryGetValue(row, out var before) && before < asked.targetValue) return asked with { targetValue = before };
        read[row] = asked.targetValue;
        return asked;
    }

    /// <summary>Asks for no more than all guests pay. Only the table of a hard round may, which counts on combos.</summary>
    private LevelConfig Limit(LevelConfig row, LevelConfig asked)
    {
        if (row is not { levelTarget: LevelTarget.COINS, mainConstraint: MainConstraint.CUSTOMERS }) return asked;
        var level = row.level - LevelManager.instance.GetLevelNumberToAdd();
        var kitchen = KitchenFile.Read(World, RestaurantManager.instance.GetRestaurantConfig(level)!.restaurantID);
        if (LevelCheck.Fault(row, kitchen, level) != null) return asked; // it can't be played
        var most = Math.Max(kitchen.PriceOf(row.orderDishes) / 5 * 5, row.isHard ? row.targetValue : 0);
        return most < asked.targetValue ? asked with { targetValue = most } : asked;
    }

    /// <summary>What a round of a season asks of him. Likes are asked for as the table has it, and a dish may always be missed.</summary>
    public LevelConfig Raise(LevelConfig row) => isForgiving || Reach == 1 || row.level < OpensAt ? row : row.levelTarget switch
    {
        LevelTarget.COINS => row with { targetValue = Math.Max(row.targetValue, (int)(row.targetValue * Reach * ShareOf(row) / 5) * 5) },
        LevelTarget.DISHES when row.mainConstraint == MainConstraint.TIME => row with { targetValue = Math.Max(row.targetValue, (int)(row.targetValue * Reach * Timed)) }, // guests come as long as the clock runs
        LevelTarget.DISHES => row with { targetValue = row.targetValue + (int)(Math.Max(0, row.orderDishes.Sum(static dish => dish.dishCount) - 1 - row.targetValue) * MathF.Min(1, (Reach - 1) / Quick)) },
        _ => row,
    };

    private static float ShareOf(LevelConfig row) => row.mainConstraint == MainConstraint.TIME ? Timed : row.isHard ? Hard : Usual;

    public void Count(Deed deed, int amount, string what)
    {
        if (deed is not (Deed.LevelLost or Deed.LevelWon)) return;
        isForgiving = deed == Deed.LevelLost;
        if (!isForgiving) read.Clear();
        var (levels, game) = (LevelManager.instance, GamePlayManager.instance);
        if (isForgiving || levels.occasion is not { Row: { levelTarget: LevelTarget.COINS, mainConstraint: MainConstraint.CUSTOMERS } } || game == null || BoostManager.instance.isPriceDoubler) return;
        if (levels.TableRow is { } table) Reach += Newest * ((float)game.Progress / table.targetValue - Reach);
    }
}
