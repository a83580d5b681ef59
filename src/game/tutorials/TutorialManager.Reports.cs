namespace Festoria;

// Reports on the lessons, for the people who improve them.
public sealed partial class TutorialManager
{
    /// <summary>The first lessons in the kitchen have numbers in their reports. All others are called by their names.</summary>
    private static readonly Dictionary<string, int> Numbers = new()
    {
        [nameof(BreadBlackTutorial)] = 1, [nameof(BreadGreenTutorial)] = 2, [nameof(CustomerTimerTutorial)] = 3,
        [nameof(FoodBurnTutorial)] = 4, [nameof(OnionRecipeTutorial)] = 5, [nameof(CornRecipeTutorial)] = 6,
    };

    /// <summary>These have reports of their own, such as "Tutorial04Start".</summary>
    private static readonly Dictionary<string, string> Apart = new()
    {
        [nameof(ClaimZovevUroreTutorial)] = "02", [nameof(UseZovevUroreTutorial)] = "03", [nameof(UpgradeRawBreadTutorial)] = "04",
        [nameof(DailyRewardTutorial)] = "06", [nameof(DishTutorial)] = "10", [nameof(LolipopTutorial)] = "13",
    };

    private void Report(string what)
    {
        var lesson = currentTutorial!.tutorial;
        if (Apart.TryGetValue(lesson, out var number)) ByteBrewManager.instance.LogDesignEvent($"Tutorial{number}{what}");
        else ByteBrewManager.instance.LogDesignEvent("Tutorial", ("Index", Numbers.TryGetValue(lesson, out var index) ? index : lesson), ("Event", what));
    }

    /// <summary>How far people get in their first minute.</summary>
    /// <param name="step">Counted from 0.</param>
    private void ReportStep(int step) { if (currentTutorial is BreadBlackTutorial) ByteBrewManager.instance.LogDesignEvent("TutorialStep", ("Step", step + 1), ("Index", 1)); }
}
