using System.Numerics;
using Festoria.Engine;

namespace Festoria.Tests;

/// <summary>Works in a kitchen as a player would: looks at what the guests want, and taps one thing after the other at an even pace.</summary>
public sealed class Waiter(Player player, float pace = 1.4f)
{
    private double next;

    private static MainLoader Kitchen => RestaurantLoader.instance.mainLoader;
    private static T[] Pieces<T>() where T : class => [.. Kitchen.Pieces<T>()];

    /// <summary>Makes at most one tap. Call it every frame.</summary>
    public void Work()
    {
        if (player.World.Clock.Now < next || Choose() is not { } place) return;
        next = player.World.Clock.Now + pace;
        player.World.Input.Press(place);
        player.World.Input.Release(place);
    }

    /// <summary>Plays until the level is over.</summary>
    public void WorkUntilOver(float limit = 300)
    {
        for (var end = player.World.Clock.RealNow + limit; GamePlayManager.instance.currentGameState != GameState.OVER; player.Run(Player.Frame))
        {
            if (player.World.Clock.RealNow > end) throw new TimeoutException($"the level does not end:\n{string.Join('\n', player.Problems)}");
            Work();
        }
    }

    /// <summary>What to touch next: first what can be served, then what a dish still lacks, then new food.</summary>
    private static Vector2? Choose()
    {
        var wanted = CustomersManager.instance.occupiedCustomerHolders.Where(static s => s.customer!.isCharacterReached)
            .OrderBy(static s => s.customer!.Patience).SelectMany(static s => s.customer!.foodOrderList).ToList();
        foreach (var plate in Pieces<ServingPlate>())
            if (!plate.isEmpty && wanted.Exists(w => w.foodItemName == plate.currentFoodItem!.foodItemName)) return plate.Node.WorldAt;
        foreach (var machine in Pieces<Dispenser>())
            if (Array.Exists(machine.colaDishHandler.colaDishes, g => !g.isEmpty && wanted.Exists(w => w.foodItemName == g.foodItem!.foodItemName))) return machine.colaDishHandler.Node.WorldAt;
        if (NextTopping(wanted) is { } topping) return topping.Node.WorldAt;
        var stations = Pieces<ZiderazTool>();
        if (Array.Find(stations, static t => t.isBurned) is { } burnt) return burnt.Node.WorldAt;
        if (Array.Exists(Pieces<ServingPlate>(), static p => p.isEmpty) && Array.Find(stations, static t => !t.isEmpty && !t.isZideraz) is { } ready) return ready.Node.WorldAt;
        return Array.Find(Pieces<Container>(), c => c.Gives.IsAssignableTo(typeof(FoodItem)) && Array.Exists(stations, t => t.GetType() == c.Feeds && t.isEmpty))?.Node.WorldAt;
    }

    /// <summary>The container of what the first dish on a plate that can become an ordered one still lacks.</summary>
    private static Container? NextTopping(List<FoodItem> wanted)
    {
        foreach (var dish in Pieces<ServingPlate>().Where(static p => !p.isEmpty).Select(static p => p.currentFoodItem!))
        foreach (var order in wanted.Where(w => w.GetType() == dish.GetType()))
        {
            if (!dish.ingredients.TrueForAll(i => order.ingredients.Exists(o => o.GetType() == i.GetType()))) continue;
            var missing = order.ingredients.Where(o => !dish.ingredients.Exists(i => i.GetType() == o.GetType())).OrderBy(static o => o.orderIndex).FirstOrDefault();
            if (missing != null) return Pieces<Container>().First(c => c.Gives == missing.GetType());
        }
        return null;
    }
}
