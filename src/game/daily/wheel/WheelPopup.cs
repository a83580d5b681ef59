using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>A popup with a wheel of fortune. While that turns, everything else waits until the player has taken the prize.</summary>
public abstract class WheelPopup : Popup
{
    private static readonly Vector2 Stage = new(976, 864);
    private readonly Node stand = new("wheel");
    private readonly Group others = new();
    private FortuneWheel wheel = null!;
    private WheelPrize? prize;

    protected WheelPopup(FortuneWheelModel shown) => (Shown, ShouldVisibleCurrencyPanel) = (shown, true);

    /// <summary>The wheel that stands there now.</summary>
    public FortuneWheelModel Shown { get; private set; }
    public bool IsTurning { get => !others.Touchable; private set => (others.Touchable, others.Strength) = (!value, value ? .45f : 1); }

    public override string[] Sheets => ["ui-daily"];
    protected override bool IsShownOnce => true;

    /// <summary>Puts the wheel on the board, on a coloured field, with the button that spins it.</summary>
    /// <param name="x">Its middle, from that of the board.</param>
    /// <param name="beside">What stands beside it and has to wait while it turns.</param>
    protected void Lay(string colour, float x, Component button, Node? beside = null)
    {
        board.Add(Panels.Stage(colour, Stage, stand, light: 1050)).At = new(x, 2);
        board.Add(button).At = new(x, -337);
        var side = board.Add(new Node("others"));
        side.Attach(others);
        if (beside != null) side.Add(beside);
        side.Add(CloseButton());
        Show(Shown);
    }

    public virtual void Show(FortuneWheelModel model)
    {
        Shown = model;
        stand.Clear();
        wheel = stand.Add(new FortuneWheel(model) { At = new(0, 30) }); // above the button
    }

    public override void OnClose() { if (!IsTurning) base.OnClose(); }

    public override void OnBack()
    {
        if (prize.Alive() is { } won) won.Claim();
        else OnClose();
    }

    /// <summary>Lets the wheel run to a prize that belongs to the player already.</summary>
    /// <param name="claim">Called when he takes it, with its picture.</param>
    protected void Turn(int sector, Action<ListOfItem, Node> claim)
    {
        IsTurning = true;
        var won = Shown.wheelItems[sector];
        wheel.Spin(sector, () => prize = stand.Add(new WheelPrize(won, Stage, taken: picture => claim(won, picture), left: Rest)));
    }

    private void Rest()
    {
        IsTurning = false;
        World.CatchSecondTap(2 * Constants.DOUBLE_TAP_DURATION); // the next spin has a price, and its button lies where the player has just tapped
    }
}
