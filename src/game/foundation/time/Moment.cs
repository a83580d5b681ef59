using System.Globalization;
using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Remembers from one run of the game to the next when something happened, by the machine's clock. When that clock is set back, as much time has passed since then as before.
/// </summary>
public sealed class Moment
{
    private const string None = "-1";
    private readonly World world;
    private readonly string key;
    private readonly bool pays;
    private DateTimeOffset moment, seen;
    private double looked;

    /// <param name="key">The preference that holds it. A text that can't be read counts as none.</param>
    /// <param name="pays">The player gets something for the time that passes.
    /// Hours that come a second time, because the clock was set back, then count only while he plays.</param>
    public Moment(World world, string key, bool pays = false)
    {
        this.world = world;
        this.key = key;
        this.pays = pays;
        looked = world.Clock.RealNow;
        IsSet = DateTimeOffset.TryParse(world.Preferences.GetText(key), CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out moment);
        seen = moment;
    }

    public bool IsSet { get; private set; }

    /// <summary>Looks at the clock. When that was set back since the last look, the moment moves along with it.</summary>
    /// <returns>How many seconds ago the moment was.</returns>
    public double Measure()
    {
        var (now, played) = (world.Host.Now(), world.Clock.RealNow - looked);
        looked += played;
        if (now < seen) Set(moment - (pays ? TimeSpan.FromSeconds(played) : seen - now));
        if (now > seen || !pays) seen = now;
        return (seen - moment).TotalSeconds;
    }

    /// <summary>How many seconds are left of so many that have begun then; none when it is not set.</summary>
    public double Left(double seconds) => IsSet ? Math.Max(0, seconds - Measure()) : 0;

    public void SetToNow()
    {
        Measure();
        Set(seen);
    }

    public void Forget()
    {
        IsSet = false;
        world.Preferences.SetText(key, None);
    }

    private void Set(DateTimeOffset time)
    {
        (IsSet, moment) = (true, time);
        world.Preferences.SetText(key, time.ToString("O", CultureInfo.InvariantCulture));
    }
}
