using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Says at the edge of a feast how many gems the puzzle has dropped into the piggy bank.</summary>
public sealed class PiggySign(int gems) : Component
{
    private static readonly Vector2 Room = new(196, 66);

    protected override void Created()
    {
        Node.Add(new Picture("panel/counter") { Size = Room });
        Node.Add(new Picture("icon/piggy", 84) { At = new(8 - Room.X / 2, 2) });
        Node.Add(new Label($"+{gems} <icon/gem>", TextStyles.Number) { At = new(20, 2) });
        Node.Squash(real: true);
    }
}
