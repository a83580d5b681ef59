namespace Festoria;

/// <summary>How busy a level is.</summary>
/// <param name="foodDensity">Dishes for each guest.</param>
/// <param name="nextCustomerTime">Seconds from one guest to the next.</param>
/// <param name="customerWaitTime">Seconds that a guest waits.</param>
/// <param name="initialCustomerSpawns">Guests who come first.</param>
public sealed record DifficultyConfigSO(float foodDensity, float nextCustomerTime, int customerWaitTime, int initialCustomerSpawns);

/// <summary>Makes up the guests of a level, for a kitchen that has no table: the better the player's equipment, the busier it gets. They order only what can be cooked on that level.</summary>
/// <param name="level">The number of the level within its world.</param>
public sealed class LevelGenerator(KitchenFile kitchen, int level, Random dice)
{
    /// <summary>Food counts more than equipment: with better food the same work brings more.</summary>
    private const float FoodWeight = 1.2f;

    /// <summary>From a kitchen without any upgrade to one that has them all.</summary>
    private static readonly DifficultyConfigSO[] coinsDifficulty =
        [.. Enumerable.Range(0, 11).Select(static i => new DifficultyConfigSO(1.2f + .12f * i, 6.5f - .3f * i, 40 - 2 * i, 1 + i / 4))];

    private readonly OrderItem[][] dishes = [.. kitchen.dishes
        .SelectMany((dish, food) => dish.recipes.Select((items, recipe) => (Mix: Math.Min(items.Length, 2), Opens: kitchen.OpensAt(dish, recipe), Item: new OrderItem(food, recipe))))
        .Where(dish => dish.Opens <= level).GroupBy(static dish => dish.Mix, static dish => dish.Item).Select(static mix => mix.ToArray())];

    /// <summary>Sets the times of a row, and an order of one to three dishes for each of its guests.</summary>
    public void LoadDifficulty(LevelConfig row)
    {
        var difficulty = Select();
        (row.customerWaitTime, row.nextCustomerTime, row.initialCustomerSpawns) = (difficulty.customerWaitTime, difficulty.nextCustomerTime, difficulty.initialCustomerSpawns);
        var guests = row.mainConstraint == MainConstraint.TIME ? row.customersintimer : row.constraintValue;
        var orders = Enumerable.Range(0, dishes.Length > 0 ? guests : 0).Select(_ => new List<OrderItem> { Draw() }).ToArray();
        for (var more = (int)(difficulty.foodDensity * guests) - guests; more > 0 && Array.FindAll(orders, static order => order.Count < OrderView.Most) is { Length: > 0 } open; more--)
            open[dice.Next(open.Length)].Add(Draw());
        row.orders = [.. orders.Select(static order => new Order([.. order]))];
    }

    /// <summary>Plain dishes, those with one thing on them and richer ones are equally frequent, however many there are of each.</summary>
    private OrderItem Draw() => dice.GetItems(dice.GetItems(dishes, 1)[0], 1)[0];

    private DifficultyConfigSO Select()
    {
        var (bought, all) = (0f, 0);
        foreach (var thing in KitchenBuilder.Upgrades(kitchen))
        {
            bought += (PlayerManager.instance.GetUpgradeIndex(thing.upgradesWith) + 1) * (thing is ContainerData or SpecialFoodItemData ? FoodWeight : 1);
            all += thing.upgradeCost.Length;
        }
        return coinsDifficulty[all == 0 ? 0 : Math.Clamp((int)(bought / all * 10), 0, coinsDifficulty.Length - 1)];
    }
}
