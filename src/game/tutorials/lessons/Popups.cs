namespace Festoria;

// Lessons that begin in the popup of a level.

/// <summary>The way to the upgrades, the two that help a beginner most, and the way back to the level that he wants to play.</summary>
public class UpgradeRawBreadTutorial() : Tutorial(
    new Press("UPGRADE", "Upgrade kitchen to cook faster"),
    new Buy(Timetable.Toaster, "Upgrade toaster"),
    new Buy(Timetable.DrinkMachine, "Upgrade drink"),
    new Press("Back", "Back to your guests!"));

/// <summary>Not every round of a level has its key.</summary>
public class KeyExplainationTutorial() : Tutorial(new Say("Win the 2nd sublevel to get the Key!"));
