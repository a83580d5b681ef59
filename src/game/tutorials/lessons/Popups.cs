using Festoria.Engine;

namespace Festoria;

// Lessons that begin in the popup of a level.

/// <summary>The way to the upgrades, the two that help a beginner most, and the way back to the level that he wants to play.</summary>
public class UpgradeRawBreadTutorial() : Tutorial(
    new Press("UPGRADE", "Upgrade kitchen to cook faster"),
    new Buy(Timetable.Toaster, "Upgrade toaster"),
    new Buy(Timetable.DrinkMachine, "Upgrade drink"),
    new Press("Back", "Back to your guests!"));

/// <summary>Not every round of a level has its key.</summary>
public class KeyExplainationTutorial() : Tutorial(new Say("Win the 2nd sublevel to get the Key!", static () => TutorialManager.instance.tutorialView!.Screen.Find<Picture>("Key")));

// The boosters that are chosen for a whole level, each for the first level that calls for it

public class BoosterDoubleCoins() : Tutorial(
    new Say("Oops, a Hard Level. Gonna Be Tough to Get All Coins!") { IsWorried = true },
    new UseBooster(Items.DOUBLE_COINS, nameof(BoosterType.DoubleCoin), "Let's use Price Double Booster, to DOUBLE every coin you earn!"));

public class BoosterInstantCook() : Tutorial(
    new Say("Oops, a Hard Level. Gonna be Tough to Serve All Customers!") { IsWorried = true },
    new UseBooster(Items.INSTA_COOK_BOOSTER, nameof(BoosterType.InstantCook), "Let's use InstaCook Booster! It'll cook food instantly!"));

public class BoosterBurnProof() : Tutorial(
    new Say("To Complete the level, You Can't Burn a Single Dish!"),
    new UseBooster(Items.NO_FOOD_BURN_BUSTER, nameof(BoosterType.BurnProof), "Let's use Burn Proof Booster! Impossible Burn a Dish with It!"));
