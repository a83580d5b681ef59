using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>A plant of the harvest. It grows from a seed while the player serves, and is ripe when he has reached its stage. Then he can pick it.</summary>
/// <param name="road">Shows how far the player has seen himself get.</param>
public sealed class HarvestPlant(HarvestEventController harvest, TrackRoad road, int place, bool isGolden) : StageView(harvest, place, isGolden), ITouch
{
    private const int Ripe = 3;
    private const float Tall = 170, Foot = 24;
    private static readonly string[] Young = ["mound", "sprout", "leaves"];
    private int shown = -1;

    /// <summary>How much of the way from the stage before it lies behind the player.</summary>
    protected override int Growth
    {
        get
        {
            var (stages, from) = (harvest.Track.Stages, stage == 0 ? 0 : harvest.Track.Stages[stage - 1].At);
            return Math.Clamp(Ripe * (road.Shown - from) / (stages[stage].At - from), 0, Ripe);
        }
    }

    public void Pressed(Vector2 at) => Tap();

    protected override void Show()
    {
        var (growth, isRipe) = (Now.Growth, Now.Growth == Ripe && !Now.IsTaken);
        var look = isRipe ? $"{stage + 1}" : Young[Math.Min(growth, Ripe - 1)];
        var plant = Node.Add(new Picture("harvest/" + look) { Touchable = true, Pivot = new(.5f, Foot / Tall) }).Node;
        if (isRipe) plant.Attach(new Sway { Degrees = 3, Seconds = 1.8f, Phase = stage * .3f });
        if (shown >= 0 && growth > shown) plant.Squash(real: true);
        shown = growth;
    }
}

/// <summary>What a plant brings, on a card above it.</summary>
public sealed class HarvestPrize(HarvestEventController harvest, int place, bool isGolden) : StageView(harvest, place, isGolden)
{
    private static readonly Vector2 Card = new(118, 98);

    protected override void Show()
    {
        var card = Node.Add(new Button(premium ? "panel/board-gold" : "panel/board", Tap) { Name = ButtonName, Size = Card, Zoom = .6f }).Node;
        AddReward(card, 54, new(0, Now.Waits ? 24 : 14), -28, hasWords: !Now.Waits);
        if (Now.IsLocked) card.Add(new Picture("icon/lock", 40) { At = Card / 2 - new Vector2(10, 10) });
        if (Now.IsTaken) card.Add(new Picture("mark/tick", 56) { At = new(0, 12) });
        if (Now.Waits) AddTake(card, 134, new(0, -42));
    }
}
