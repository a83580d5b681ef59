using Festoria.Engine;

namespace Festoria.Spelling;

/// <summary>What a player finds who has not looked in for days: first letters, later coins as well.</summary>
public sealed record WordGift(int Letters, int Coins)
{
    /// <summary>After so many hours there is one more.</summary>
    public const int FirstLetter = 24;
    private static readonly int[] forLetters = [FirstLetter, 48], forCoins = [96, 168, 240, 360, 720];

    /// <summary>Pays what has come together since the last visit, which this one becomes.</summary>
    public static WordGift Take(World world)
    {
        var visit = new Moment(world, "WordConnect visit", pays: true);
        var hours = visit.IsSet ? visit.Measure() / 3600 : 0;
        visit.SetToNow();
        var gift = new WordGift(forLetters.Count(delay => delay <= hours), forCoins.Count(delay => delay <= hours) * Parlour.Prize);
        Parlour.Coins += gift.Coins;
        return gift;
    }
}
