using Festoria.Engine;

namespace Festoria;

/// <summary>Knows whether today is a feast, by the table of this name. Whoever has something special for such a day asks here.</summary>
public sealed class Feasts : Manager<Feasts>
{
    private List<FeastDay> days = [];
    private (DateOnly Date, FeastDay? Feast) looked;

    /// <summary>None on most days.</summary>
    public FeastDay? Today
    {
        get
        {
            var today = DateOnly.FromDateTime(World.Host.Now().DateTime);
            if (looked.Date != today) looked = (today, Find(today));
            return looked.Feast;
        }
    }

    protected override void Created() => days = World.Tables.Read<List<FeastDay>>(nameof(Feasts));

    private FeastDay? Find(DateOnly date) => days.Find(feast => SeasonCalendar.FeastIn(feast.feast, date.Year) == date);
}

/// <summary>A day of the year on which calendar and shop have something special.</summary>
/// <param name="feast">Its date, as the seasons name theirs.</param>
/// <param name="wish">What the calendar says on that day; none for the name of the day.</param>
/// <param name="look">The picture of its parcels.</param>
/// <param name="prize">What the calendar adds to its prize.</param>
/// <param name="gift">What the shop gives away.</param>
/// <param name="hasFireworks">They burst over the map.</param>
public sealed record FeastDay(string feast, string name, string look, ListOfItem prize, ListOfItem gift, string? wish = null, bool hasFireworks = false);
