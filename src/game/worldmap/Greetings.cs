using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Decides what may come to the player by itself: he cooks before he fetches. A day begins with one thing at most, and then he has two rounds to himself before each next one.
/// What wants to sell something waits twice as long, and comes once a day at most, after a round that he has won. What has to wait gets a dot on its button.
/// Only what belongs to his last round comes always.
/// </summary>
public sealed class Greetings : Manager<Greetings>, ICountsDeeds
{
    private const int Apart = 2;
    private const string RoundsKey = "RoundsSinceGreeted", QuietKey = "HubWasQuiet";
    private DayMark greeted = null!, offered = null!, cooked = null!;

    /// <summary>Whether the player has cooked today.</summary>
    public bool HasCooked => !cooked.IsDue;
    /// <summary>Whether the player has cooked on another day before.</summary>
    public bool IsBack => cooked.WasEarlier;
    /// <summary>Whether the player's last round is won, if he has played since the game was started.</summary>
    public bool HasJustWon { get; private set; }
    /// <summary>Whether nothing has opened by itself since his last round, not even his next level.</summary>
    public bool IsQuiet { get; private set; } = true;
    /// <summary>Whether he has ever had the map to himself. Before that he hears of no offers and events.</summary>
    public bool WasQuiet => World.Preferences.Has(QuietKey);

    /// <summary>How many he has played since something came.</summary>
    private int Rounds { get => World.Preferences.GetInt(RoundsKey, missing: Apart); set => World.Preferences.SetInt(RoundsKey, value); }

    /// <param name="what">Its turn among all that opens by itself.</param>
    public bool MayCome(PopupName what)
    {
        if (what <= PopupName.lavaeventjoin) return true; // he comes out of it, or has asked for it
        return IsOffer(what) ? HasJustWon && WasQuiet && Rounds >= 2 * Apart && offered.IsDue : greeted.IsDue || Rounds >= Apart;
    }

    /// <summary>Something has come to him.</summary>
    public void SetGreeted(PopupName what)
    {
        IsQuiet = false;
        if (what == PopupName.levelpopup) return; // he is here to cook
        Rounds = 0;
        greeted.SetToToday();
        if (IsOffer(what)) offered.SetToToday();
    }

    /// <summary>Nothing comes to him at this visit to the map.</summary>
    public void LeaveAlone() => World.Preferences.SetInt(QuietKey, 1);

    public void Count(Deed deed, int amount, string what)
    {
        if (deed is not (Deed.LevelWon or Deed.LevelLost or Deed.LevelLeft)) return;
        (HasJustWon, IsQuiet) = (deed == Deed.LevelWon, true);
        cooked.SetToToday();
        Rounds = Math.Min(Rounds + 1, 2 * Apart);
    }

    protected override void Created() => (greeted, offered, cooked) = (new(World, "Greeted"), new(World, "Offered"), new(World, "Cooked"));

    private static bool IsOffer(PopupName what) => what >= PopupName.exclusiveoffer;
}
