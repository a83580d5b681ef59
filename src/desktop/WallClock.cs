using System.Diagnostics;
using System.Globalization;

namespace Festoria.Desktop;

/// <summary>The time of day as the game sees it. It never runs backwards while the game runs, whatever is done to the machine's clock.</summary>
internal sealed class WallClock
{
    private readonly TimeSpan ahead;
    private DateTimeOffset anchor;
    private long start = Stopwatch.GetTimestamp();

    /// <param name="date">Where the game shall begin, such as 2026-12-24 or 2026-12-24T23:59. Without a time it is as late as it is. None is today.</param>
    public WallClock(string? date)
    {
        var now = DateTime.Now;
        if (DateTime.TryParse(date, CultureInfo.InvariantCulture, out var day)) ahead = day - (day == day.Date ? now.Date : now);
        anchor = Machine;
    }

    public DateTimeOffset Now => anchor + Stopwatch.GetElapsedTime(start);

    private DateTimeOffset Machine => new(DateTime.Now + ahead);

    /// <summary>Takes over the machine's clock where that is ahead: ours may have stood still while the machine slept.</summary>
    public void CatchUp()
    {
        var now = Machine;
        if (now > Now) (anchor, start) = (now, Stopwatch.GetTimestamp());
    }
}
