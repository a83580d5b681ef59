using System.Diagnostics;

namespace Festoria.Desktop;

/// <summary>The time of day as the game sees it. It never runs backwards while the game runs, whatever is done to the machine's clock.</summary>
internal sealed class WallClock
{
    private DateTimeOffset anchor = DateTimeOffset.Now;
    private long start = Stopwatch.GetTimestamp();

    public DateTimeOffset Now => anchor + Stopwatch.GetElapsedTime(start);

    /// <summary>Takes over the machine's clock where that is ahead: ours may have stood still while the machine slept.</summary>
    public void CatchUp()
    {
        var now = DateTimeOffset.Now;
        if (now > Now) (anchor, start) = (now, Stopwatch.GetTimestamp());
    }
}
