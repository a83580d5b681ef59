using System.Globalization;

namespace Festoria.Tiles;

/// <summary>One try at a level: its board, and the stars that it is still worth. As a text it waits until the player comes back.</summary>
public sealed class Round
{
    /// <param name="saved">What <see cref="ToString"/> has made of a round that was left; empty for a new one.</param>
    public Round(TileLevel level, Random chance, int tries, string saved)
    {
        if (saved.Split('/') is [var tiles, var score, var stars, var wasSaved] && Board.Resume(level, tiles) is { } board)
            (Board, Meter, WasSaved) = (board, new(float.Parse(score, CultureInfo.InvariantCulture), int.Parse(stars, CultureInfo.InvariantCulture)), wasSaved == bool.TrueString);
        else (Board, Meter) = (new(level, chance, tries), new());
    }

    public Board Board { get; }
    public StarMeter Meter { get; }
    /// <summary>A full tray was emptied for the player. That can be had once.</summary>
    public bool WasSaved { get; set; }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Board}/{Meter.Score}/{Meter.Stars}/{WasSaved}");
}
