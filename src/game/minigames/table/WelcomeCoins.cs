using Festoria.Engine;

namespace Festoria;

/// <summary>Coins for whoever has not looked at the puzzles for days. They lie at the door of each.</summary>
public sealed class WelcomeCoins(World world)
{
    /// <summary>After so many days away there are more.</summary>
    public static readonly int[] Days = [1, 3, 10, 15, 30];
    private readonly Moment visit = new(world, "Puzzle visit", pays: true);

    /// <summary>Whether the player has ever been here. Only then something comes together.</summary>
    public bool AreComing => visit.IsSet;

    /// <summary>Pays what has come together since the last visit, which this one becomes.</summary>
    public int Take()
    {
        var away = visit.IsSet ? visit.Measure() / TimeSpan.SecondsPerDay : 0;
        visit.SetToNow();
        var coins = Days.Count(days => days <= away) * Parlour.Prize;
        Parlour.Coins += coins;
        return coins;
    }
}
