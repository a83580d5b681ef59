using System.Globalization;

namespace Festoria.Tiles;

/// <summary>One try at a level: its board, and the stars that it is still worth. As a text it waits until the player comes back.</summary>
public sealed class Round
{
    private const int PerFood = 10, PerTry = 100;

    /// <param name="number">Of the level, counted from 1. Every ten levels one food leaves the tables and another one comes, and slowly the boards become harder.</param>
    /// <param name="saved">What <see cref="ToString"/> has made of a round that was left; empty for a new one.</param>
    /// <param name="isAgain">The player has tried it before: this time he gets an easy board.</param>
    public Round(TileLevel level, int number, Random chance, string saved, bool isAgain = false)
    {
        StarMeter MeterOf(float score, int stars) => new(level.timeA, level.listScrore_Stars, score, stars);
        if (saved.Split('/') is [var tiles, var score, var stars, var wasSaved] && Board.Resume(level, tiles) is { } board)
        {
            (Board, WasSaved) = (board, wasSaved == bool.TrueString);
            Meter = MeterOf(float.Parse(score, CultureInfo.InvariantCulture), int.Parse(stars, CultureInfo.InvariantCulture));
            return;
        }
        Board = new(level, chance, tries: isAgain ? 1 : 1 + number / PerTry, first: (number - 1) / PerFood);
        Meter = MeterOf(StarMeter.Full, stars: 3);
        if (number == 1) Board.MatchTop();
    }

    public Board Board { get; }
    public StarMeter Meter { get; }
    /// <summary>A full tray was emptied for the player. That can be had once.</summary>
    public bool WasSaved { get; set; }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Board}/{Meter.Score}/{Meter.Stars}/{WasSaved}");
}
