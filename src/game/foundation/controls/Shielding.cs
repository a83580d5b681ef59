using Festoria.Engine;

namespace Festoria;

public static class Shielding
{
    /// <summary>Catches all taps for a moment after a screen has changed. A player who still taps where a button was would otherwise throw food away, or buy something unread.</summary>
    public static void CatchTaps(this Node node, float seconds)
    {
        var shield = node.Add(new Veil());
        node.World!.Tweens.Play(shield.Node, seconds, static _ => { }, real: true).Ended = shield.Node.Destroy;
    }
}
