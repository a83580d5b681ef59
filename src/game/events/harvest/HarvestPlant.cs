using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>A plant of the harvest, at the left of its place. It grows from a seed while the player serves, and is ripe when he has reached its stage. Then he can pick it.</summary>
/// <param name="road">Shows how far the player has seen himself get.</param>
public sealed class HarvestPlant(HarvestEventController harvest, TrackRoad road, int place, bool isGolden) : StageView(harvest, place, isGolden), ITouch
{
    private const int Ripe = 3;
    private const float Tall = 170, Foot = 24, Wide = 158, Left = -74;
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
        var plant = Node.Add(new Picture("harvest/" + look, Wide) { Touchable = true, Pivot = new(.5f, Foot / Tall), At = new(Left, 0) }).Node;
        if (isRipe) plant.Attach(new Sway { Degrees = 3, Seconds = 1.8f, Phase = stage * .3f });
        if (shown >= 0 && growth > shown) plant.Squash(real: true);
        shown = growth;
    }
}

/// <summary>What a plant brings, on a card beside it.</summary>
public sealed class HarvestPrize(HarvestEventController harvest, int place, bool isGolden) : StageView(harvest, place, isGolden)
{
    private static readonly Vector2 Card = new(138, 152), Beside = new(68, 92);

    protected override void Show()
    {
        var card = Node.Add(new Button(premium ? "panel/board-gold" : "panel/board", Tap) { Name = ButtonName, Size = Card, Zoom = .7f, At = Beside }).Node;
        AddReward(card, 92, new(0, Now.Waits ? 26 : 16), -50, hasWords: !Now.Waits);
        if (Now.IsLocked) card.Add(new Picture("icon/lock", 46) { At = Card / 2 - new Vector2(12, 10) });
        if (Now.IsTaken) card.Add(new Picture("mark/tick", 72) { At = new(0, 14) });
        if (Now.Waits) AddTake(card, 148, new(0, -58));
    }
}
