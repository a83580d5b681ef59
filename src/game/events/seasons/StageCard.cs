using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>The card of a level's reward in the row of a season.</summary>
public sealed class StageCard(TrackEvent held, int stage, bool premium) : StageView(held, stage, premium)
{
    private static readonly Vector2 Card = new(204, 148);

    protected override void Show()
    {
        if (Now.Waits) Node.Add(new Picture("fx/glow", 270) { Tint = "#ffd24a" });
        var card = Node.Add(new Button(Now.Waits || Now.IsLocked ? "panel/board-gold" : "panel/board", Tap) { Name = ButtonName, Size = Card }).Node;
        AddReward(card, 84, new(0, Now.Waits ? 28 : 16), -46, hasWords: !Now.Waits);
        if (Now.IsLocked) card.Add(new Picture("icon/lock", 50) { At = Card / 2 - new Vector2(20, 16) });
        if (Now.IsTaken) card.Add(new Picture("mark/tick", 72) { At = new(0, 14) });
        if (Now.Waits) AddTake(card, 172, new(0, -56));
    }
}
