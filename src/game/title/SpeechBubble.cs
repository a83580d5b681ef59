using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>A speech bubble above a guest, with a picture of the subject. It pops up for a moment.</summary>
public sealed class SpeechBubble(string subject, bool toTheRight) : Component
{
    protected override void Created()
    {
        var side = toTheRight ? 1 : -1;
        var bubble = Node.Add(new Picture("order/bubble-1", 132) { At = new(70 * side, 44), Mirrored = !toTheRight });
        bubble.Node.Add(new Picture(subject, 62) { At = new(7 * side, 4) });
        Node.ShowFor(seconds: 1.9f);
    }
}
