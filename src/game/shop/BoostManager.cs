using Festoria.Engine;

namespace Festoria;

/// <summary>Boosters that are chosen for a whole level, in the order of their buttons.</summary>
public enum BoosterType { InstantCook, DoubleCoin, BurnProof, AutoServe }

/// <summary>Chosen but not spent yet; spent, and on in this level; not chosen.</summary>
public enum BoosterState { Selected, Activated, Deselected }

/// <summary>Knows which boosters are on in the running level, and from which level on each can be had.</summary>
public sealed class BoostManager : Manager<BoostManager>
{
    /// <summary>Level of the game from which the things that are used during a level can be had.</summary>
    public const int lolipopLevel = 12, modakLevel = 21, ZovevUroreLevel = 1;

    private static readonly int[] OpensAt = [3, 5, 8, 3];
    private static readonly string[] Reports = ["InstantCook", "DoubleCoin", "NoBurn", "AutoServe"];
    private static readonly BoosterType[] InOrderOfUse = [BoosterType.InstantCook, BoosterType.BurnProof, BoosterType.DoubleCoin, BoosterType.AutoServe];

    private readonly BoosterState[] states = [BoosterState.Deselected, BoosterState.Deselected, BoosterState.Deselected, BoosterState.Deselected];

    /// <summary>Nothing takes time on the stove.</summary>
    public bool isInstantCook => IsOn(BoosterType.InstantCook);
    /// <summary>Dishes and combos pay double.</summary>
    public bool isPriceDoubler => IsOn(BoosterType.DoubleCoin);
    public bool isBurnProof => IsOn(BoosterType.BurnProof);
    /// <summary>Whatever is ready serves itself.</summary>
    public bool isAutoServe => IsOn(BoosterType.AutoServe);

    public bool IsOn(BoosterType booster) => states[(int)booster] != BoosterState.Deselected;
    public static int OpenLevelOf(BoosterType booster) => OpensAt[(int)booster];

    /// <param name="openLevelNo">Level of the whole game.</param>
    public static bool IsBoosterLocked(int openLevelNo) => LevelManager.instance.GetLastLevelNo() + LevelManager.instance.GetLevelNumberToAdd() < openLevelNo;

    /// <summary>How many of a booster the player has.</summary>
    public static int CountOf(BoosterType booster) => booster switch
    {
        BoosterType.InstantCook => PlayerManager.instance.InstantCook,
        BoosterType.DoubleCoin => PlayerManager.instance.PriceDoubler,
        BoosterType.BurnProof => PlayerManager.instance.BurnProof,
        _ => PlayerManager.instance.AutoServe,
    };

    /// <summary>Chooses a booster, or takes that back. One that was spent stays on until the level is over.</summary>
    public void Select(BoosterType booster, bool on)
    {
        if (states[(int)booster] != BoosterState.Activated) states[(int)booster] = on ? BoosterState.Selected : BoosterState.Deselected;
    }

    /// <summary>Nothing is on any more: a new level begins.</summary>
    public void RefreshBoosts() => Array.Fill(states, BoosterState.Deselected);

    /// <summary>Spends what was chosen.</summary>
    /// <param name="boosterActivatedFrom">Where, for the reports.</param>
    public void ConsumeBooster(string boosterActivatedFrom)
    {
        foreach (var booster in InOrderOfUse)
        {
            if (states[(int)booster] != BoosterState.Selected) continue;
            states[(int)booster] = BoosterState.Activated;
            Spend(booster);
            GameAnalyticsManager.instance.LogResourceEventsForSink(Reports[(int)booster], 1, "Gameplay", boosterActivatedFrom);
        }
    }

    private static void Spend(BoosterType booster)
    {
        var player = PlayerManager.instance;
        if (booster == BoosterType.InstantCook) player.InstantCook--;
        else if (booster == BoosterType.DoubleCoin) player.PriceDoubler--;
        else if (booster == BoosterType.BurnProof) player.BurnProof--;
        else player.AutoServe--;
    }

    /// <summary>The boosters that a level calls for.</summary>
    public static List<BoosterType> RecommendedBooster(LevelConfig level)
    {
        var calls = new (BoosterType Booster, bool IsUseful)[]
        {
            (BoosterType.DoubleCoin, level.levelTarget == LevelTarget.COINS),
            (BoosterType.InstantCook, level.levelTarget == LevelTarget.DISHES || level.mainConstraint == MainConstraint.TIME),
            (BoosterType.AutoServe, level.levelTarget == LevelTarget.LIKES),
            (BoosterType.BurnProof, level.specialConstraint == SpecialConstraint.NO_BURN),
        };
        return [.. calls.Where(static c => c.IsUseful && !IsBoosterLocked(OpenLevelOf(c.Booster))).Select(static c => c.Booster)];
    }
}
