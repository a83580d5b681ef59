using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Tells the taps that are meant for what has just appeared from those that a hurried hand still makes for what was there before:
/// these go on without a pause. After a while every tap counts.
/// </summary>
/// <param name="seconds">As long as this no tap can be meant for it: nobody has seen it yet.</param>
/// <param name="pause">Seconds without a tap after which the hand has paused.</param>
public sealed class HurriedHand(Clock clock, float seconds, float pause = Constants.DOUBLE_TAP_DURATION)
{
    private const float AtMost = 1.2f;
    private readonly double last = clock.RealNow + seconds + AtMost;
    private double ends = clock.RealNow + seconds;

    /// <summary>Whether the next tap counts.</summary>
    public bool IsOver => clock.RealNow >= ends;

    /// <summary>Called for a tap that does not count.</summary>
    public void Tap() => ends = Math.Min(last, Math.Max(ends, clock.RealNow + pause));
}
