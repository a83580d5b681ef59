using Festoria.Engine;

namespace Festoria;

public static class Shielding
{
    /// <summary>Catches the taps that somebody in a hurry still makes where something else was a moment ago: they could throw food away, or buy what he has not read.</summary>
    public static void CatchTaps(this Node node, float seconds)
    {
        var shield = node.Add(new Picture("fx/dim") { Size = new(8000, 8000), Tint = default, Touchable = true });
        node.World!.Tweens.Play(shield.Node, seconds, static _ => { }, real: true).Ended = shield.Node.Destroy;
    }
}
