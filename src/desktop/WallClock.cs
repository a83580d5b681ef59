using System.Globalization;

namespace Festoria.Desktop;

/// <summary>The time of day as the game sees it. It never runs backwards while the game runs, whatever is done to the machine's clock.</summary>
public sealed class WallClock
{
    private readonly TimeProvider machine;
    private readonly TimeSpan ahead;
    private DateTimeOffset anchor;
    private long start;

    /// <param name="date">Where the game shall begin, such as 2026-12-24 or 2026-12-24T23:59. Without a time it is as late as it is. None is today.</param>
    public WallClock(string? date, TimeProvider machine)
    {
        this.machine = machine;
        var now = machine.GetLocalNow().DateTime;
        if (DateTime.TryParse(date, CultureInfo.InvariantCulture, out var day)) ahead = day - (day == day.Date ? now.Date : now);
        SetToMachine();
    }

    public DateTimeOffset Now => anchor + machine.GetElapsedTime(start);

    /// <summary>Takes over the machine's clock where that is ahead: ours may have stood still while the machine slept.</summary>
    public void CatchUp() { if (machine.GetLocalNow() + ahead > Now) SetToMachine(); }

    private void SetToMachine() => (anchor, start) = (machine.GetLocalNow() + ahead, machine.GetTimestamp());
}
