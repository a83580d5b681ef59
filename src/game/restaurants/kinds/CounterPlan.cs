using System.Numerics;
using static Festoria.Design;

namespace Festoria;

/// <summary>
/// Finds a place for every piece of a kitchen. Behind stand the plates on the left and the stations on the right, before them the bowls with what is put onto dishes
/// and the baskets with raw food; the drink machine and its tray have the left corner, the bin the right. Where there is much of everything, all of it is smaller.
/// </summary>
public static class CounterPlan
{
    /// <summary>From where on the counter to where, how high, and what room things of either kind take.</summary>
    private sealed record Row(float Left, float Right, float Y, float PitchOnLeft, float PitchOnRight);

    private static readonly Row Back = new(404, 1868, 748, 205, 195), Front = new(404, 1570, 951, 205, 270);
    private const float StationsHigher = 26;

    public static readonly Vector2 Machine = Place(161, 693), Tray = Place(164, 983), Bin = Place(1792, 948);

    /// <summary>Where a glass stands on its tray.</summary>
    public static Vector2 OnTray(int glass, int of) => new(94 * (glass - (of - 1) / 2f), 44);

    /// <summary>The places of each piece, as many as there can ever be of it.</summary>
    public static Spot[][] For(List<PieceRow> pieces)
    {
        var places = new Spot[pieces.Count][];
        Fill(Back, static piece => piece.Sample is ServingPlate, static piece => piece.Sample is ZiderazTool, StationsHigher);
        Fill(Front, static piece => piece.Sample is Container && !IsBasket(piece), IsBasket, 0);
        for (var i = 0; i < places.Length; i++) places[i] ??= [new(Machine)];
        return places;

        static bool IsBasket(PieceRow piece) => piece.Sample is Container { Gives: var food } && food.IsAssignableTo(typeof(FoodItem));

        void Fill(Row row, Predicate<PieceRow> onLeft, Predicate<PieceRow> onRight, float higher)
        {
            float Room(Predicate<PieceRow> which, float pitch) => pitch * pieces.Where(p => which(p)).Sum(static p => p.Most);
            var scale = MathF.Min(1, (row.Right - row.Left) / (Room(onLeft, row.PitchOnLeft) + Room(onRight, row.PitchOnRight)));
            var (left, right) = (row.Left, row.Right - Room(onRight, row.PitchOnRight) * scale);
            for (var i = 0; i < pieces.Count; i++)
            {
                if (onLeft(pieces[i])) places[i] = Take(ref left, row.PitchOnLeft * scale, row.Y, pieces[i].Most, scale);
                else if (onRight(pieces[i])) places[i] = Take(ref right, row.PitchOnRight * scale, row.Y - higher, pieces[i].Most, scale);
            }
        }
    }

    private static Spot[] Take(ref float from, float pitch, float y, int count, float scale)
    {
        var spots = new Spot[count];
        for (var i = 0; i < count; i++, from += pitch) spots[i] = new(Place(from + pitch / 2, y), scale);
        return spots;
    }
}
