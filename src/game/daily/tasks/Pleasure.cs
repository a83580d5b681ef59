using Festoria.Engine;

namespace Festoria;

/// <summary>A row of the table "DailyHappinesstaskData".</summary>
/// <param name="task">What the player shall do.</param>
/// <param name="taskSec">How many seconds it takes.</param>
public sealed record HappinessTask(string headLine, string task, string emojiSprite, int taskSec, ListOfItem reward);

/// <summary>A small pleasure away from the screen. Its button starts a clock, which goes on whatever the player does meanwhile. The reward waits when that has run down.</summary>
/// <param name="begun">When the clock was started; not set while it does not run.</param>
public sealed class Pleasure(DailyHappinessManager manager, HappinessTask task, Moment begun) : Goal
{
    public override string Icon => task.emojiSprite;
    public override Phrase Title => task.headLine;
    public override Phrase Text => task.task;
    public bool IsGoingOn => begun.IsSet && !HasReward;
    /// <summary>Seconds on its clock.</summary>
    public double Passed => begun.IsSet ? Math.Clamp(begun.Measure(), 0, task.taskSec) : 0;
    public override int Progress => (int)Passed;
    public override int Target => begun.IsSet ? task.taskSec : 0;
    public override Phrase Count => HasReward ? "Well done!" : TimeSpan.FromSeconds(Target - Progress).ToString(@"mm\:ss");
    public override ListOfItem Reward => task.reward;
    public override bool IsTaken => manager.IsDone(this);
    public override string Action => HasReward ? "Claim" : "Start";

    public override void Act(Node card)
    {
        if (HasReward) manager.Complete(this, card);
        else if (manager.IsBusy) card.Refuse("One joy at a time!");
        else Start(card.View());
    }

    /// <summary>Stops the clock, until the next time.</summary>
    public void End() => begun.Forget();

    private void Start(Node view)
    {
        begun.SetToNow();
        SoundManager.instance?.PlayUpgradeSound();
        AnalyticsManager.instance.LogEventWithParameters("Happiness_Task_Attempted", ("Task", task.task));
        view.Open(new TimerPanel(manager, this));
    }
}
