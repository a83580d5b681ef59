using Festoria.Engine;

namespace Festoria;

/// <summary>The player's portrait. It stands above his level on the map, which has a golden frame.</summary>
public sealed class Portrait : Component
{
    protected override void Created()
    {
        Node.Add(new Picture("level/frame", 212) { At = new(0, 4), Order = -1 });
        var sign = Node.Add(new Node("face") { At = new(0, 128) });
        sign.Add(new Picture("face/rosa", 100) { Order = 3 });
        sign.Add(new Picture("frame/0", 120) { Order = 3 });
    }
}
