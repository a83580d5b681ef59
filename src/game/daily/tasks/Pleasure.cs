using Festoria.Engine;

namespace Festoria;

/// <summary>A row of the table "DailyHappinesstaskData".</summary>
/// <param name="task">What the player shall do.</param>
/// <param name="taskSec">How many seconds it takes.</param>
public sealed record HappinessTask(string headLine, string task, string emojiSprite, int taskSec, ListOfItem reward);

/// <summary>A small pleasure away from the screen. Its button starts a clock, and the reward comes when that has run down.</summary>
public sealed class Pleasure(DailyHappinessManager manager, HappinessTask task) : Goal
{
    public HappinessTask Task => task;
    public override string Icon => task.emojiSprite;
    public override Phrase Title => task.headLine;
    public override Phrase Text => task.task;
    public override int Progress => 0;
    public override int Target => 0;
    public override ListOfItem Reward => task.reward;
    public override bool IsTaken => manager.IsDone(task);
    public override string Action => "START";

    public override void Act(Node card)
    {
        SoundManager.instance?.PlayUpgradeSound();
        AnalyticsManager.instance.LogEventWithParameters("Happiness_Task_Attempted", ("Task", task.task));
        card.View().Open(new TimerPanel(manager, task));
    }
}
