using Festoria.Engine;

namespace Festoria;

/// <summary>Times, as the player reads them.</summary>
public static class Utility
{
    /// <summary>How long it takes until then; nothing when there is no such time.</summary>
    public static TimeSpan Until(this World world, DateTimeOffset? time) => time - world.Host.Now() ?? default;

    /// <summary>The text of a countdown: 2d 5h, or 23:59:59 on the last day.</summary>
    public static Phrase ConverTimeSpanToString(TimeSpan timeSpan) => timeSpan.Days >= 1
        ? (Phrase)$"{timeSpan.Days}d {timeSpan.Hours}h"
        : $"{timeSpan.Hours:D2}:{timeSpan.Minutes:D2}:{timeSpan.Seconds:D2}";
}
