using Festoria.Engine;

namespace Festoria;

/// <summary>Shows the player's coins at the upper left, and counts up or down when their number changes.</summary>
/// <param name="more">Leads to more of them; null for no plus.</param>
public sealed class CoinCounter(Action? more = null) : Component
{
    private Counter coins = null!;

    private int Number => Parlour.Coins - (Node.View().Get<PuzzleScreen>()?.NewCoins ?? 0);

    protected override void Created()
    {
        coins = PuzzleScreen.ShowCoins(Node, more);
        coins.Set(Number);
    }

    protected override void Step() { if (coins.Number != Number) coins.CountTo(Number); }
}
