using System.Numerics;
using Festoria.Engine;

namespace Festoria.Tests;

/// <summary>Takes pictures of everything that guests order in every restaurant: alone, with a drink, and three at once.</summary>
public static class OrderSheet
{
    private const int RowsOnPage = 3;

    public static void Take(string folder)
    {
        Directory.CreateDirectory(folder);
        var canvas = new DrawList();
        using var camera = new Camera();
        using var shift = new Shift(1, canvas: canvas);
        foreach (var (restaurants, page) in Kitchens.Names.Chunk(RowsOnPage).Select(static (names, page) => (names, page)))
        {
            var sheet = shift.Player.World.Root.Add(new Node("orders"));
            sheet.Attach(new Group { Layer = Constants.POPUPLAYER });
            sheet.Add(new Picture("panel/tag") { Size = new(2400, 1400) });
            foreach (var (restaurant, row) in restaurants.Select(static (name, row) => (name, row)))
            {
                var dishes = Kitchens.Open(shift.Player, restaurant).foodItems;
                var drink = Math.Max(0, Array.FindIndex(dishes, static dish => dish.plate == ""));
                var others = Enumerable.Range(0, dishes.Length).Where(dish => dish != drink).ToArray();
                int[][] orders = [[drink], [drink, drink], [drink, others[0]], [others[^1], drink], [drink, drink, drink],
                    [others[0], drink, others[^1]], [.. others.Take(3)], [.. others.TakeLast(2)]];
                for (var i = 0; i < orders.Length; i++)
                {
                    var order = sheet.Add(new OrderView { At = new(-820 + 235 * i, 520 - 350 * row), Scale = OrderView.Zoom });
                    foreach (var dish in orders[i]) order.AddOrder(FoodManager.instance.GetDish(new(dish, dishes[dish].recipes.Length - 1), order.Node));
                }
            }
            shift.Player.Run(.5f);
            camera.Shoot(canvas, Path.Combine(folder, $"orders-{page + 1:00}-{restaurants[0]}.png"));
            sheet.Destroy();
        }
    }
}
