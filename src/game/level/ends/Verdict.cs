using Festoria.Engine;

namespace Festoria;

/// <summary>Something that would help the player to win a level.</summary>
/// <param name="Booster">A booster that he has, when that is what helps.</param>
public sealed record Help(string Picture, Phrase Text, BoosterType? Booster = null);

/// <summary>Puts a lost level into words: what cost it, and what would help the next time.</summary>
public sealed class Verdict(bool isRuleBroken)
{
    private static readonly string[] Broken = ["", "Food burnt", "Food was thrown away", "A guest left hungry"];

    private static GamePlayManager Level => GamePlayManager.instance;
    private static SpecialConstraint Rule => Level.specialConstraint;

    /// <summary>Whether the rule of the level was broken. It can be, and still not be what ended the level: the last guest may have left without enough coins in the till.</summary>
    public bool IsRuleBroken => isRuleBroken || Rule == SpecialConstraint.NO_CUSTOMER_LEFT && Level.angryCustomers > 0;

    public Phrase Cause()
    {
        var (missing, unit, left) = (Outlook.Missing, Outlook.Unit(Outlook.Missing), Level.angryCustomers);
        if (isRuleBroken) return missing > 0 ? Broken[(int)Rule] : $"Enough {unit}, but {Broken[(int)Rule].ToLowerInvariant()}";
        if (Level.mainConstraint == MainConstraint.TIME) return $"Time was up, {missing} {unit} short";
        return left == 0 ? $"{missing} {unit} short" : left == 1 ? $"1 guest left hungry, {missing} {unit} short" : $"{left} guests left hungry, {missing} {unit} short";
    }

    /// <summary>First what the player can use at once, then what he can save for, then what he can do better.</summary>
    public Help Help()
    {
        var upgrade = isRuleBroken ? null : Upgrade.NeededFor(Level.levelIndex, Upgrade.All());
        var missing = upgrade == null ? 0 : upgrade.Price - PlayerManager.instance.SecondaryCurrency;
        if (upgrade != null && missing <= 0) return new(upgrade.NextLook, $"A better {upgrade.Name} will help!");
        if (BoosterAtHand() is { } type) return new(Booster.Of(type).Picture, $"{Booster.Of(type).Name}: {Booster.Of(type).Text}", type);
        if (upgrade != null) return new(upgrade.NextLook, $"{missing} more coins buy a better {upgrade.Name}.");
        return new("icon/hint", Hint());
    }

    /// <summary>A booster against what cost the level. It must be open, and the player must have one.</summary>
    private BoosterType? BoosterAtHand()
    {
        foreach (var type in BoostManager.RecommendedBooster(Level.levelConfig))
            if (Booster.Of(type).Count > 0 && isRuleBroken == (type == BoosterType.BurnProof)) return type;
        return null;
    }

    private Phrase Hint()
    {
        if (isRuleBroken && Rule == SpecialConstraint.NO_BURN) return "Cook only as much as you can serve.";
        if (isRuleBroken && Rule == SpecialConstraint.NO_DUSTBIN) return "Look at the orders before you cook.";
        if (Level.numberOfFoodBurn > 0 && Rule != SpecialConstraint.NO_DUSTBIN)
            return RestaurantManager.instance.isFoodDoubleClickable ? "Two quick taps throw burnt food away." : "Three quick taps throw burnt food away.";
        if (Level.angryCustomers > 0) return "Serve the guest with the shortest bar first.";
        return Level.levelTarget switch
        {
            LevelTarget.LIKES => "Guests who are served quickly like it.",
            LevelTarget.DISHES => "Cook ahead while the guests walk in.",
            _ => "Three dishes in a quick row pay extra coins.",
        };
    }
}
