using System.Numerics;
using Festoria.Engine;
using static Festoria.Design;

namespace Festoria;

/// <summary>What the player reads while he cooks: the level, how much is left of it, and how far he is.</summary>
public sealed class GameView : BaseView
{
    private static readonly TextStyle Pay = TextStyles.Number with { Size = 54, Colour = "#ffe14a" };
    private readonly Label mainConstraintText = new("", TextStyles.Number), progressText = new("", TextStyles.Number);
    private Picture targetImage = null!, redAlert = null!;
    private Tween? hop;
    private int targetValue, shownConstraint = -1;

    public GameView()
    {
        shouldCloseOnBack = playPopupSound = false;
        Canvas.Layer = Constants.TOOLTIMER;
        Canvas.Order = 1;
    }

    public static GameView instance => RestaurantUI.instance.gameView;

    /// <summary>Time is running out.</summary>
    public bool IsAlarmed { get; set; }

    protected override void Build() => redAlert = Node.Add(new Picture("fx/dim") { Size = new(8000, 8000), Tint = default });

    /// <summary>Says what the level is about.</summary>
    public void HandleGameSettings(LevelConfig level)
    {
        var levels = LevelManager.instance;
        var part = levels.GetSubLevelIndex() + 1;
        Pill("star/on", 20, 220, new Label(part > 3 ? "ExtraShift" : $"{levels.levelIndex + levels.GetLevelNumberToAdd() + 1}-{part}", TextStyles.Number));
        Pill(level.mainConstraint == MainConstraint.TIME ? "icon/clock" : "icon/guest", 560, 230, mainConstraintText);
        targetImage = Pill(level.levelTarget switch { LevelTarget.DISHES => "icon/dish", LevelTarget.LIKES => "icon/like", _ => "icon/coin" }, 830, 310, progressText);
        targetValue = level.targetValue;
        OnConstrainUpdate(level.constraintValue);
        OnProgress(0);
    }

    public void OnProgress(int value) => progressText.Text = $"{value} / {targetValue}";
    public void OnConstrainUpdate(int value)
    {
        if (value == shownConstraint) return;
        mainConstraintText.Text = Math.Max(0, shownConstraint = value).ToString();
    }

    /// <summary>Shows what somebody pays, and lets the coin fly to the others.</summary>
    public void ShowPay(Vector2 from, int coins)
    {
        var sum = Node.Add(new Label($"+{coins}", Pay) { At = from });
        World.Tweens.Play(sum.Node, 1, t => (sum.At, sum.Tint) = (from + new Vector2(44, 34 + 70 * t), Colour.White * MathF.Min(1, 4 - 4 * t)), Curve.Out).Ended = sum.Node.Destroy;
        PerforServeFx(from + new Vector2(-30, 40), targetImage.Sprite is "icon/like" ? "icon/coin" : targetImage.Sprite);
    }

    /// <summary>Lets a sign pop up and fly to the counter of the target.</summary>
    public void PerforServeFx(Vector2 from, string sprite)
    {
        var sign = Node.Add(new Picture(sprite, 64) { At = from });
        World.Tweens.Play(sign.Node, .3f, t => sign.Scale = t, Curve.OutBack);
        World.Tweens.Play(sign.Node, .35f, t => sign.At = Vector2.Lerp(from, targetImage.Node.WorldAt, t), Curve.In, delay: .3f).Ended = () =>
        {
            sign.Node.Destroy();
            SoundManager.instance?.PlayCoinCollectPlayArea();
            hop?.Stop();
            hop = World.Tweens.Play(targetImage.Node, .3f, t => targetImage.Scale = 1 + .3f * MathF.Sin(t * MathF.PI), Curve.Out);
        };
    }

    protected override void Step() => redAlert.Tint = IsAlarmed ? (Colour)"#e0202a" * (.28f * MathF.Max(0, MathF.Sin((float)Clock.Now * 5))) : default;

    private Picture Pill(string icon, float x, float width, Label text)
    {
        Node.Put("panel/counter", x + 18, 20, width - 18, 62);
        text.At = Place(x + width / 2 + 24, 49);
        Node.Add(text);
        return Node.Add(new Picture(icon, 68) { At = Place(x + 34, 51) });
    }
}
