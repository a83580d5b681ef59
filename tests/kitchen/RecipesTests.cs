using Festoria.Engine;

namespace Festoria.Tests;

/// <summary>Cooks everything that any restaurant has on its menu, by taps alone.</summary>
public sealed class RecipesTests
{
    private static readonly string Files = Path.Combine(AppContext.BaseDirectory, "content", "tables", "restaurants");
    public static TheoryData<string> Restaurants => [.. Directory.GetFiles(Files).Select(static file => Path.GetFileNameWithoutExtension(file))];

    [Theory]
    [MemberData(nameof(Restaurants))]
    public void Every_recipe_can_be_made_and_is_worth_its_price(string restaurant)
    {
        using var shift = new Shift(10);
        Assert.Equal(restaurant, RestaurantManager.instance.config.restaurantID);
        var kitchen = RestaurantLoader.instance.mainLoader;
        void Tap(Component piece)
        {
            shift.Player.World.Input.Press(piece.Node.WorldAt);
            shift.Player.World.Input.Release(piece.Node.WorldAt);
            shift.Player.Run(.4f);
        }
        for (var food = 0; food < kitchen.foodItems.Length; food++)
        for (var recipe = 0; recipe < kitchen.foodItems[food].recipes.Length; recipe++)
        {
            var (dish, wanted) = (kitchen.foodItems[food], kitchen.foodItems[food].recipes[recipe]);
            if (kitchen.Pieces<Dispenser>().FirstOrDefault(m => m.eatablePrefab == dish) is { } machine)
            {
                shift.Player.RunUntil(() => !machine.colaDishHandler.colaDishes[0].isEmpty, 10, dish.name);
                Assert.Equal((wanted.name, FoodManager.instance.GetFoodCost(food, recipe)), Known(machine.colaDishHandler.colaDishes[0].foodItem!));
                continue;
            }
            var source = kitchen.Pieces<Container>().First(c => c.eatablePrefab == dish);
            Tap(source);
            if (kitchen.Pieces<ZiderazTool>().FirstOrDefault(static t => !t.isEmpty) is { } station)
            {
                shift.Player.RunUntil(() => station.isEmpty || !station.isZideraz, 20, dish.name);
                Tap(station);
            }
            foreach (var item in wanted.ingredients.OrderBy(static i => i.orderIndex)) Tap(kitchen.Pieces<Container>().First(c => c.eatablePrefab == item));
            var plate = kitchen.Pieces<ServingPlate>().First(static p => !p.isEmpty);
            Assert.Equal((wanted.name, FoodManager.instance.GetFoodCost(food, recipe)), Known(plate.currentFoodItem!));
            plate.ThrowInToDustbin();
        }
    }

    private static (string, int) Known(FoodItem dish) => (dish.foodItemName, dish.dishCost);
}
