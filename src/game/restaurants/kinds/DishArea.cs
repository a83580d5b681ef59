using System.Numerics;
using Festoria.Engine;
using static Festoria.Design;

namespace Festoria;

/// <summary>The part of the counter that belongs to one dish. Its plates and stations stand in the back, its bowls and baskets in front of them.</summary>
/// <param name="end">The plates from which the dish is served, or the station that serves it by itself.</param>
internal sealed class DishArea(PieceRow end, List<PieceRow> pieces)
{
    private const float Pitch = 205, StationPitch = 212, LoosePitch = 240; // the width that one piece takes
    private const float BackY = 748, StationsHigher = 26, BackLines = 98, FrontY = 951, FrontLines = 90;

    private static readonly Spot Hidden = new(Place(700, 1250));

    private readonly PieceRow[]
        plates = [.. Each(pieces, static piece => piece.Sample is ServingPlate and not SidePlate)],
        sides = [.. Each(pieces, static piece => piece.Sample is SidePlate)],
        stations = [.. Each(pieces, static piece => piece.Sample is ZiderazTool)],
        front = [.. Each(pieces, static piece => piece.Sample is Container { IsHidden: false }).OrderBy(IsBasket)],
        hidden = [.. Each(pieces, static piece => piece.Sample is Container { IsHidden: true })];

    /// <summary>The level that brings the dish.</summary>
    public int OpensAt { get; } = pieces.Min(static piece => piece.opensAtLevel);

    /// <summary>The least width that it needs, with all pieces at full size.</summary>
    /// <param name="lines">In how many lines they stand.</param>
    public float Width(int lines) => MathF.Max(WidthInFront(lines), Back(lines).Max(WidthOf));
    public float WidthInFront(int lines) => (front.Length + lines - 1) / lines * Pitch;

    /// <summary>Finds a place for each piece.</summary>
    /// <param name="rightInFront">Where the room for bowls ends.</param>
    public IEnumerable<(PieceRow Piece, Spot Spot)> Fill(int lines, float scale, float left, float right, float rightInFront)
    {
        var (back, middle) = (Back(lines), (left + right) / 2);
        return
        [
            .. Line(back[0], middle, BackY + (lines - 1) * BackLines / 2, scale),
            .. Line(back[1], middle, BackY - BackLines / 2, scale),
            .. InFront(left, rightInFront, scale),
            .. hidden.Select(static piece => (piece, Hidden)),
        ];
    }

    /// <summary>The mat under its plates, and under its stations, too, where they stand in two lines; none for a dish without plates.</summary>
    public DishMat? Mat(CounterPlan plan) => end.Sample is not ServingPlate ? null
        : new(end.@class, [.. (plan.Lines == 2 ? plates.Concat(sides).Concat(stations) : plates.Concat(sides)).Distinct().SelectMany(piece => plan[piece])]);

    /// <summary>The near line and the far one. Stations stand far from the cook, side plates before the pots that fill them, and plates wherever there is room.</summary>
    private PieceRow[][] Back(int lines)
    {
        var near = (plates.Length + sides.Length + stations.Length + lines - 1) / lines;
        var far = Math.Clamp(plates.Length + sides.Length - near, 0, plates.Length);
        PieceRow[] all = [.. plates[..^far], .. sides, .. plates[^far..], .. stations];
        return [all[..near], all[near..]];
    }

    private static IEnumerable<(PieceRow Piece, Spot Spot)> Line(PieceRow[] line, float middle, float y, float scale)
    {
        var x = middle - WidthOf(line) * scale / 2;
        foreach (var piece in line)
        {
            var width = PitchOf(piece) * scale;
            yield return (piece, new(Place(x + width / 2, y - (piece.Sample is ZiderazTool ? StationsHigher : 0)), scale));
            x += width;
        }
    }

    /// <summary>Puts the bowls side by side. Where there is no room for that they stand in pairs, and the one behind looks out over the other.</summary>
    private IEnumerable<(PieceRow Piece, Spot Spot)> InFront(float left, float right, float scale)
    {
        var groups = front.Chunk(WidthInFront(1) * scale < right - left + 1 ? 1 : 2).ToArray();
        var pitch = MathF.Min(LoosePitch * scale, (right - left) / groups.Length);
        for (var i = 0; i < groups.Length; i++)
            for (var n = 0; n < groups[i].Length; n++)
                yield return (groups[i][n], new(Place((left + right) / 2 + (i - (groups.Length - 1) / 2f) * pitch, FrontY + (groups[i].Length == 1 ? 0 : (n - .6f) * FrontLines)), scale));
    }

    private static float PitchOf(PieceRow piece) => piece.Sample is ZiderazTool ? StationPitch : Pitch;
    private static float WidthOf(PieceRow[] line) => line.Sum(PitchOf);

    /// <summary>The pieces one by one: as many of each kind as there can ever be.</summary>
    private static IEnumerable<PieceRow> Each(List<PieceRow> pieces, Predicate<PieceRow> which) => pieces.FindAll(which).SelectMany(static piece => Enumerable.Repeat(piece, piece.Most));

    /// <summary>A basket has raw food, or dishes that need no cooking.</summary>
    private static bool IsBasket(PieceRow piece) => piece.Gives!.IsAssignableTo(typeof(FoodItem)) || piece.Sample.Feeds!.IsAssignableTo(typeof(ZiderazTool)) && piece.Sample is not PortionBowl;
}
