using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>A plant of the harvest. It grows from a seed while the player serves, and is ripe when he has reached its stage. Then he can pick it.</summary>
/// <param name="road">Shows how far the player has seen himself get.</param>
public sealed class HarvestPlant(HarvestEventController harvest, TrackRoad road, int place, bool isGolden) : StageView(harvest, place, isGolden), ITouch
{
    private const int Ripe = 3;
    private const float Tall = 170, Foot = 24, Wide = 132;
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
        var plant = Node.Add(new Picture("harvest/" + look, Wide) { Touchable = true, Pivot = new(.5f, Foot / Tall) }).Node;
        if (isRipe) plant.Attach(new Sway { Degrees = 3, Seconds = 1.8f, Phase = stage * .3f });
        if (shown >= 0 && growth > shown) plant.Squash(real: true);
        shown = growth;
    }
}
