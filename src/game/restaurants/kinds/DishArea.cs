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
        back = [.. Each(pieces, static piece => piece.Sample is ServingPlate), .. Each(pieces, static piece => piece.Sample is ZiderazTool)],
        front = [.. Each(pieces, static piece => piece.Sample is Container { IsHidden: false }).OrderBy(IsBasket)];

    /// <summary>The level that brings the dish.</summary>
    public int OpensAt { get; } = pieces.Min(static piece => piece.opensAtLevel);
    /// <summary>The mat on which its plates stand, in the colour of the dish; none for a dish without plates.</summary>
    public DishMat? Mat { get; private set; }

    /// <summary>The least width that it needs, with all pieces at full size.</summary>
    /// <param name="lines">In how many lines they stand.</param>
    public float Width(int lines) => MathF.Max(WidthInFront(lines), MathF.Max(WidthOf(back[..First(back, lines)]), WidthOf(back[First(back, lines)..])));
    public float WidthInFront(int lines) => First(front, lines) * Pitch;

    /// <param name="places">Takes the places of each kind of piece.</param>
    /// <param name="rightInFront">Where the room for bowls ends.</param>
    public void Fill(Dictionary<PieceRow, Spot[]> places, int lines, float scale, float left, float right, float rightInFront)
    {
        var near = First(back, lines);
        PutInLine(back[..near], BackY + (lines - 1) * BackLines / 2);
        PutInLine(back[near..], BackY - BackLines / 2);
        var inFront = WidthInFront(1) * scale < rightInFront - left + 1 ? front.Chunk(1).ToArray() : [.. front.Chunk(2)];
        var pitch = MathF.Min(LoosePitch * scale, (rightInFront - left) / inFront.Length);
        for (var i = 0; i < inFront.Length; i++) PutInFront(inFront[i], (left + rightInFront) / 2 + (i - (inFront.Length - 1) / 2f) * pitch);
        foreach (var stock in pieces.Where(static piece => piece.Sample is Container { IsHidden: true })) places[stock] = [Hidden];
        if (end.Sample is ServingPlate)
            Mat = new(end.@class, [.. back.Where(piece => lines == 2 || piece.Sample is ServingPlate).Distinct().SelectMany(piece => places[piece])]);

        void PutInLine(PieceRow[] line, float y)
        {
            var x = (left + right - WidthOf(line) * scale) / 2;
            foreach (var piece in line)
            {
                Put(piece, x + PitchOf(piece) * scale / 2, y - (piece.Sample is ZiderazTool ? StationsHigher : 0));
                x += PitchOf(piece) * scale;
            }
        }
        void PutInFront(PieceRow[] bowls, float x) // of two, the one behind looks out over the other
        {
            for (var i = 0; i < bowls.Length; i++) Put(bowls[i], x, FrontY + (bowls.Length == 1 ? 0 : (i - .6f) * FrontLines));
        }
        void Put(PieceRow piece, float x, float y) => places[piece] = [.. places.GetValueOrDefault(piece, []), new(Place(x, y), scale)];
    }

    private static float PitchOf(PieceRow piece) => piece.Sample is ZiderazTool ? StationPitch : Pitch;
    private static float WidthOf(PieceRow[] line) => line.Sum(PitchOf);

    /// <summary>How many pieces stand in the first of so many lines.</summary>
    private static int First(PieceRow[] all, int lines) => (all.Length + lines - 1) / lines;

    /// <summary>The pieces one by one: as many of each kind as there can ever be.</summary>
    private static IEnumerable<PieceRow> Each(List<PieceRow> pieces, Predicate<PieceRow> which) => pieces.FindAll(which).SelectMany(static piece => Enumerable.Repeat(piece, piece.Most));

    /// <summary>A basket has raw food, or dishes that need no cooking.</summary>
    private static bool IsBasket(PieceRow piece) => piece.Gives!.IsAssignableTo(typeof(FoodItem)) || piece.Sample.Feeds!.IsAssignableTo(typeof(ZiderazTool));
}
