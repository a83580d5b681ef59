using System.Globalization;
using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Remembers on which days something has happened, such as a gift of the day, from one run of the game to the next. A day begins at midnight by the machine's clock.
/// However that clock is changed, no date comes twice, and none is lost because the clock was ahead for a while.
/// </summary>
public sealed class DayMark
{
    private const int Kept = 60; // days, so that a clock which is set back finds them taken
    private const string Format = "yyyy-MM-dd";
    private readonly World world;
    private readonly string key;
    private readonly List<DateOnly> days = [];

    /// <param name="key">The preference that holds it. What can't be read there counts as none.</param>
    public DayMark(World world, string key)
    {
        (this.world, this.key) = (world, key);
        foreach (var text in world.Preferences.GetText(key).Split(' '))
            if (DateOnly.TryParseExact(text, Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)) days.Add(day);
    }

    private DateOnly Today => DateOnly.FromDateTime(world.Host.Now().DateTime);

    /// <summary>How many days ago it was last: 0 today, 1 yesterday. None when it never was.</summary>
    public int? Ago
    {
        get
        {
            if (days.Count == 0) return null;
            var (today, last) = (Today, DateOnly.MinValue);
            foreach (var day in days) if (day <= today && day > last) last = day;
            return last == DateOnly.MinValue ? 1 : today.DayNumber - last.DayNumber; // all lie ahead: the clock was wrong, and today is the next day
        }
    }

    /// <summary>Whether it has not been today.</summary>
    public bool IsDue => Ago != 0;

    public TimeSpan UntilTomorrow => TimeSpan.FromDays(1) - world.Host.Now().TimeOfDay;

    public void SetToToday()
    {
        if (!IsDue) return;
        days.Add(Today);
        if (days.Count > Kept) days.RemoveAt(0);
        world.Preferences.SetText(key, string.Join(' ', days.Select(static day => day.ToString(Format, CultureInfo.InvariantCulture))));
    }
}
