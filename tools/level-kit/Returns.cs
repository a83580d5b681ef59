namespace Festoria.Levels;

/// <summary>Tells what an upgrade of food brings, as the shop tells the player: the coins that guests pay more in a round.</summary>
public sealed class Returns(Menu menu, IReadOnlyList<LevelConfig> rows)
{
    /// <summary>Levels that count: those in which the upgrade is still new.</summary>
    private const int Ahead = 6;

    /// <summary>What it brings when it is bought as soon as it is on sale.</summary>
    public float Of(Step step) => Of(step, OnSale(step));

    /// <summary>The first level before which an upgrade can be bought, counted from 1 within the restaurant.</summary>
    public int OnSale(Step step) => Math.Max(1, Math.Max(step.Unlocks, step.Piece.opensAtLevel) - menu.Before);

    /// <param name="level">The one before which it is bought, counted from 1 within the restaurant.</param>
    public float Of(Step step, int level) => menu.Kitchen.pieces.Where(piece => piece.UpgradeId == step.Piece.itemId && piece.itemCost.Length > step.Number)
        .Sum(piece => (piece.itemCost[step.Number] - piece.itemCost[step.Number - 1]) * Servings(piece, level));

    /// <summary>How often there is something of a piece in what the guests of a round order.</summary>
    public float Servings(PieceRow piece, int level) => Count(level, course => course.Sources.Contains(piece) ? 1 : 0);

    /// <summary>Counts something in all that the guests of a round order.</summary>
    public float Count(int level, Func<Course, float> inCourse)
    {
        var next = Math.Clamp(level, 1, menu.Levels - Ahead + 1);
        return rows.Skip(Table.IndexOf(next, 1)).Take(Ahead * LevelTable.Parts)
            .Average(row => row.orderDishes.Sum(dish => dish.dishCount * inCourse(menu.Courses.First(c => c.Food == dish.foodID && c.Recipe == dish.reciepeIndex))));
    }
}
