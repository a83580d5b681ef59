namespace Festoria;

/// <summary>Something that begins anew every so many days, at midnight where the player is: a week from Tuesday on, or two weeks from Monday on.</summary>
/// <param name="first">The day on which the first one began.</param>
public readonly record struct Cycle(DateOnly first, int days = 7)
{
    /// <summary>Which one it is, counted from 0.</summary>
    public int NumberAt(DateTimeOffset now) => (int)Math.Floor((double)DaysUntil(now) / days);

    /// <summary>The day within it, counted from 0.</summary>
    public int DayAt(DateTimeOffset now) => DaysUntil(now) - NumberAt(now) * days;

    /// <summary>When the next one begins.</summary>
    public DateTimeOffset EndAt(DateTimeOffset now) => new DateTimeOffset(now.Date, now.Offset).AddDays(days - DayAt(now));

    private int DaysUntil(DateTimeOffset now) => DateOnly.FromDateTime(now.DateTime).DayNumber - first.DayNumber;
}
