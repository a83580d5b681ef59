using Festoria.Engine;

namespace Festoria;

/// <summary>Decides what the player sees when a level ends: the feast, a chance to go on, or the result of a lost level. It also leads back to the map.</summary>
public sealed class GameOverPopUp_New : Component
{
    /// <summary>Seconds in which the player sees his last coins arrive in the top bar.</summary>
    private const float BeforeResult = .4f;
    /// <summary>Seconds in which a popup takes no taps: they were meant for the kitchen. Offers have prices, and take longer to read than the feast.</summary>
    private const float FeastIsSeen = .35f, OfferIsRead = .6f;

    private bool isRuleBroken;

    private static GamePlayManager Level => GamePlayManager.instance;

    public void OnSuccessHandle()
    {
        Level.levelExitReason = LevelExitReason.Success;
        (LevelManager.instance.gameResultData.isWon, EnergyManager.instance.isEnergyLost) = (true, false);
        SoundManager.instance?.StopRestaurantMusic();
        Run(Open(new GameSuccessPopup(LevelReward.Pay())));
    }

    /// <summary>The target was missed. More guests or more time are offered once, and only when they can save the level.</summary>
    public void OnFailHandle(MainConstraint mainConstraint)
    {
        Fail(isRuleBroken: false);
        AnalyticsManager.instance.LogEventWithParameters("Level_Failed", ("Level", Level.levelIndex), ("Sub_Level", Level.currentSubLevelIndex + 1));
        var isTimed = mainConstraint == MainConstraint.TIME;
        ContinueOffer offer = isTimed ? new ExtraTimePopup() : new ExtraCustomerPopup();
        if (!(isTimed ? Level.isExtraTimeActive : Level.isExtraCustomerActive) && offer.CanSave) Show(offer);
        else Run(Open(Lose()));
    }

    /// <summary>A rule was broken. It can be forgiven once, as long as the target can still be reached.</summary>
    public void OnSpeciaConstraintFailFailHandle()
    {
        Fail(isRuleBroken: true);
        var chance = new SecondChancePopup();
        if (Level.isSecondChanceActive) Show(Lose());
        else if (CustomersManager.instance.IsOver && Outlook.Missing > 0) OnFailHandle(Level.mainConstraint); // forgiving would not help: no guest is left
        else Show(chance.CanSave ? chance : Lose());
    }

    /// <summary>The player has declined a chance to go on.</summary>
    public void OnBoosterSelectDeclined() => Show(Lose());

    /// <summary>Leaves the level for the map.</summary>
    public static void OnRestartButtonClicked() => LevelManager.instance.OnLevelOverPopOut();

    private void Fail(bool isRuleBroken)
    {
        this.isRuleBroken = isRuleBroken;
        Level.levelExitReason = LevelExitReason.GameplayFailure;
        (LevelManager.instance.gameResultData.isWon, EnergyManager.instance.isEnergyLost) = (false, true);
    }

    /// <summary>The level is lost for good. The player gets the coins that he earned all the same.</summary>
    private GameFailPopup Lose()
    {
        PlayerManager.instance.SecondaryCurrency += Level.coinsEarned;
        Level.ReportLoss();
        return new(isRuleBroken);
    }

    private IEnumerator<Wait> Open(BaseView popup)
    {
        yield return Wait.RealSeconds(BeforeResult);
        Show(popup);
    }

    private void Show(BaseView popup)
    {
        GameView.instance.HideCloseBoard();
        Node.Add(popup).ShowView();
        popup.Node.CatchTaps(popup is GameSuccessPopup ? FeastIsSeen : OfferIsRead);
        Clock.Speed = 0;
    }
}
