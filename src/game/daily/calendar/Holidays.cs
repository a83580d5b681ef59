using Festoria.Engine;

namespace Festoria;

/// <summary>Knows whether today is a holiday, by the table that is called Feasts. Whoever has something special for such a day asks here.</summary>
public sealed class Holidays : Manager<Holidays>
{
    private List<Holiday> days = [];
    private (DateOnly Date, Holiday? Holiday) looked;

    /// <summary>None on most days.</summary>
    public Holiday? Today
    {
        get
        {
            var today = DateOnly.FromDateTime(World.Host.Now().DateTime);
            if (looked.Date != today) looked = (today, Find(today));
            return looked.Holiday;
        }
    }

    protected override void Created() => days = World.Tables.Read<List<Holiday>>("Feasts");

    private Holiday? Find(DateOnly date) => days.Find(holiday => SeasonCalendar.DateOf(holiday.feast, date.Year) == date);
}

/// <summary>A day of the year on which calendar and shop have something special.</summary>
/// <param name="feast">Its date, as the seasons name theirs.</param>
/// <param name="wish">What the calendar says on that day; none for the name of the day.</param>
/// <param name="look">The picture of its parcels.</param>
/// <param name="prize">What the calendar adds to its prize.</param>
/// <param name="gift">What the shop gives away.</param>
/// <param name="hasFireworks">They burst over the map.</param>
public sealed record Holiday(string feast, string name, string look, ListOfItem prize, ListOfItem gift, string? wish = null, bool hasFireworks = false);
