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

    public void Work(float seconds)
    {
        for (var end = player.World.Clock.RealNow + seconds; player.World.Clock.RealNow < end; player.Run(Player.Frame)) Work();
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
    private Vector2? Choose()
    {
        var (plates, stations) = (Pieces<ServingPlate>(), Pieces<ZiderazTool>());
        var wanted = CustomersManager.instance.occupiedCustomerHolders.Where(static s => s.customer!.isCharacterReached)
            .OrderBy(static s => s.customer!.Patience).SelectMany(static s => s.customer!.foodOrderList).ToList();
        foreach (var plate in plates)
            if (!plate.isEmpty && wanted.Exists(w => w.foodItemName == plate.currentFoodItem!.foodItemName)) return plate.Node.WorldAt;
        foreach (var machine in Pieces<Dispenser>())
            if (Array.Exists(machine.colaDishHandler.colaDishes, g => !g.isEmpty && wanted.Exists(w => w.foodItemName == g.foodItem!.foodItemName)))
                return machine.colaDishHandler.Node.WorldAt;
        if (NextTopping(wanted) is { } topping) return topping.Node.WorldAt;
        if (Array.Find(stations, static t => t.isBurned) is { } burnt) return Twice(burnt);
        if (wanted.Count > 0 && Array.TrueForAll(plates, p => !p.isEmpty && !wanted.Exists(w => LeadsTo(w, p.currentFoodItem!)))) return Twice(plates[0]);
        if (Array.Exists(plates, static p => p.isEmpty) && Array.Find(stations, static t => !t.isEmpty && !t.isZideraz) is { } ready) return ready.Node.WorldAt;
        // where nothing may burn, he cooks no more than there is room for
        if (GamePlayManager.instance.specialConstraint == SpecialConstraint.NO_BURN && stations.Count(static t => !t.isEmpty) >= plates.Count(static p => p.isEmpty)) return null;
        return Array.Find(Pieces<Container>(), c => c.Gives.IsAssignableTo(typeof(FoodItem)) && Array.Exists(stations, t => t.GetType() == c.Feeds && t.isEmpty))?.Node.WorldAt;
    }

    /// <summary>A second tap comes at once, and throws away what is there.</summary>
    private Vector2 Twice(Component piece)
    {
        var place = piece.Node.WorldAt;
        player.World.Input.Press(place);
        player.World.Input.Release(place);
        return place;
    }

    /// <summary>The container whose next piece lands on a dish that becomes, or comes nearer to, what somebody wants.</summary>
    private static Container? NextTopping(List<FoodItem> wanted) => Pieces<Container>().FirstOrDefault(bowl =>
        bowl.eatablePrefab is Ingredient topping && Dishes.FirstOrDefault(topping.CanBeAddedTo) is { } dish && wanted.Exists(order => LeadsTo(order, dish, topping)));

    private static bool LeadsTo(FoodItem order, FoodItem dish, params Ingredient[] more) =>
        order.GetType() == dish.GetType() && dish.ingredients.Concat(more).All(i => order.ingredients.Exists(o => o.GetType() == i.GetType()));

    private static IEnumerable<FoodItem> Dishes => Pieces<ServingPlate>().Where(static p => !p.isEmpty).Select(static p => p.currentFoodItem!);
}
