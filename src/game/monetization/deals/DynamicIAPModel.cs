using System.Globalization;

namespace Festoria;

/// <summary>A row of the table "DynamicIAPData": a sale of one pack, from one date to another. A server can send other rows.</summary>
public sealed class DynamicIAPModel
{
    public IAP_item_details itemId { get; init; }
    public bool hasActiveOffer { get; init; }
    public string startTime { get; init; } = "";
    public string endTime { get; init; } = "";
    /// <summary>After how many days the same sale begins again; 0 for one that comes once.</summary>
    public double everyDays { get; init; }
    /// <summary>The words on the card's ribbon, such as "-50%"; none, or "0", for a card without one.</summary>
    public string discountString { get; init => field = value == "0" ? "" : value; } = "";
    /// <summary>How many times the sale's price the struck-out price is; 0 shows no struck-out price.</summary>
    public float multiplier { get; init; }

    /// <summary>When the sale ends; none while it isn't on.</summary>
    public DateTimeOffset? EndAt(DateTimeOffset now)
    {
        if (!hasActiveOffer) return null;
        var (today, start, end) = (now.DateTime, Read(startTime), Read(endTime));
        if (everyDays > 0)
        {
            var passed = TimeSpan.FromDays(Math.Floor((today - start).TotalDays / everyDays) * everyDays);
            (start, end) = (start + passed, end + passed);
        }
        return start < today && today < end ? new(end, now.Offset) : null;
    }

    /// <summary>A time without a zone is that of the player's clock. What can't be read is long ago.</summary>
    private static DateTime Read(string time) =>
        DateTime.TryParse(time, CultureInfo.InvariantCulture, out var moment) ? DateTime.SpecifyKind(moment, DateTimeKind.Unspecified) : default;
}
