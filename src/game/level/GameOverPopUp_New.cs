using Festoria.Engine;

namespace Festoria;

/// <summary>Takes the end of a level, pays for it, and shows how it went.</summary>
public sealed class GameOverPopUp_New : Component
{
    public void OnSuccessHandle()
    {
        LevelManager.instance.OnLevelCompleted();
        SoundManager.instance?.PlayGameSuccessSound();
        Show(isWon: true);
    }

    public void OnFailHandle()
    {
        SoundManager.instance?.PlayGameFailSound();
        Show(isWon: false);
    }

    private void Show(bool isWon)
    {
        PlayerManager.instance.SecondaryCurrency += GamePlayManager.instance.coinsEarned;
        GamePlayManager.instance.SendAnalyticsEvents(isWon);
        Node.Add(new LevelResult(isWon)).ShowView();
    }
}

/// <summary>Tells how a level went.</summary>
public sealed class LevelResult(bool isWon) : Popup
{
    protected override void Build()
    {
        var level = GamePlayManager.instance;
        var board = Board(new(820, 620), isWon ? "Well done!" : "Not this time");
        board.Add(new Picture(isWon ? "star/on" : "star/off", 170) { At = new(0, 130) });
        board.Add(new Label($"{level.Progress} / {level.levelConfig.targetValue}", TextStyles.Head with { Size = 64 }) { At = new(0, 0) });
        board.Add(new Label($"+{level.coinsEarned} <icon/coin>", TextStyles.Head with { Size = 44 }) { At = new(0, -76) });
        board.Add(new TextButton("Continue", "green", new(330, 124), OnClose) { At = new(0, -194) });
    }

    public override void OnClose()
    {
        base.OnClose();
        LevelManager.instance.OnLevelOverPopOut();
    }
}
