using Festoria.Engine;

namespace Festoria;

/// <summary>Knows which piece has to be tapped next for what the guests have ordered.</summary>
public sealed class KitchenGuide(MainLoader kitchen) : Component
{
    private readonly Dictionary<Type, Type?> plates = [];
    private Node? hand;
    private double raised;

    /// <summary>When the player last tapped a piece of the kitchen.</summary>
    public double LastTap { get; private set; }

    /// <summary>Called for every tap on a piece of the kitchen. The card with the target gives way to whoever begins before the guests do: it may hide what his tap did.</summary>
    public void OnTapped()
    {
        LastTap = Clock.Now;
        TargetPanel.instanceOrNull?.Skip();
    }

    /// <summary>Lets a hand show something, unless another one does: the player can follow only one. After a tap he needs a new one.</summary>
    /// <returns>Whether it may.</returns>
    public bool Raise(Node wanted)
    {
        if (hand is { IsLive: true } other && other != wanted)
        {
            if (raised >= LastTap) return false;
            other.IsActive = false;
        }
        (hand, raised) = (wanted, Clock.Now);
        return true;
    }

    /// <summary>Lets the next piece beckon for each dish that a guest still waits for.</summary>
    public void ShowNext(Customer guest)
    {
        foreach (var order in guest.foodOrderList) NextFor(order)?.Beckon();
    }

    /// <summary>The piece on which a tap does most for the guests now, beginning with the least patient. None while the kitchen works and there is nothing to do.</summary>
    public RestaurantItem? Next
    {
        get
        {
            var orders = CustomersManager.instance.Waiting.OrderBy(static guest => guest.Patience).SelectMany(static guest => guest.foodOrderList).ToArray();
            if (orders.Length == 0) return null;
            return kitchen.Pieces<RestaurantItem>().FirstOrDefault(IsToBeCleared)
                ?? orders.Select(NextFor).FirstOrDefault(IsReady)
                ?? orders.Where(order => IsMissing(order, orders)).Select(order => BasketOf(order.GetType())).FirstOrDefault(IsReady);
        }
    }

    /// <summary>Whether food has to be thrown away here, on a level that allows it.</summary>
    private static bool IsToBeCleared(RestaurantItem piece) =>
        (piece is ZiderazTool { isBurned: true } or ServingPlate { IsInTheWay: true }) && !GamePlayManager.instance.Forbids(Deed.FoodBinned);

    /// <summary>Whether the dish on a plate is an ordered one, or lacks only what can be put onto it there. Cheese belongs on a pizza before that is baked.</summary>
    public bool CanBecome(ServingPlate plate, FoodItem order)
    {
        if (plate.currentFoodItem is not { } dish || !dish.CanBecome(order)) return false;
        if (plate.Feeds == null) foreach (var item in order.ingredients) if (!dish.Has(item.GetType()) && PlateFor(item.GetType()) != plate.GetType()) return false;
        return true;
    }

    /// <summary>The class of the plates on which this food is put onto dishes.</summary>
    private Type? PlateFor(Type food)
    {
        if (plates.TryGetValue(food, out var known)) return known;
        RestaurantItem? piece = BasketOf(food);
        while (piece is not (null or ServingPlate and not SidePlate)) piece = kitchen.Pieces<RestaurantItem>().FirstOrDefault(next => next.GetType() == piece.Feeds);
        return plates[food] = piece?.GetType();
    }

    /// <summary>The pieces that have what a dish lacks to be an ordered one, without what can only follow later.</summary>
    public IEnumerable<RestaurantItem> WhatIsMissing(FoodItem dish, FoodItem order) =>
        order.ingredients.Where(item => !dish.Has(item.GetType()) && item.requiredIngredients.TrueForAll(dish.Has))
            .Select(item => SourceOf(item.GetType())).OfType<RestaurantItem>();

    private RestaurantItem? NextFor(FoodItem order)
    {
        if (kitchen.Pieces<Dispenser>().FirstOrDefault(machine => machine.eatablePrefab.GetType() == order.GetType()) is { } machine) return machine;
        var plate = kitchen.Pieces<ServingPlate>().Where(plate => CanBecome(plate, order)).MaxBy(static plate => plate.currentFoodItem!.ingredients.Count);
        if (plate == null) return SourceOf(order.GetType());
        return MissingOn(plate, order) is { } item ? SourceOf(item.GetType()) : plate;
    }

    /// <summary>
    /// What goes onto a dish next, in the order of the restaurant's file. Nothing goes on before what it lies on, and onto a board only what has to be cooked with the dish.
    /// </summary>
    public Ingredient? MissingOn(ServingPlate plate, FoodItem order) =>
        kitchen.Pieces<Container>().Where(bowl => plate.Feeds == null || plate.GetType() == bowl.Feeds)
            .Select(bowl => order.ingredients.Find(item => item.GetType() == bowl.Gives)).FirstOrDefault(item => item?.CanBeAddedTo(plate.currentFoodItem!) == true);

    /// <summary>
    /// The plate or the station that has this food, or else the bowl or basket that gives it. While burnt food keeps all stations from the basket, it is a station to be cleared.
    /// </summary>
    private RestaurantItem? SourceOf(Type food)
    {
        if (kitchen.Pieces<SidePlate>().FirstOrDefault(side => side.Left > 0 && side.portion!.GetType() == food) is { } side) return side;
        if (kitchen.Pieces<ZiderazTool>().FirstOrDefault(station => !station.isBurned && station.currentFoodItem?.GetType() == food) is { } cooking) return cooking;
        if (BasketOf(food) is not { } basket) return null;
        var stations = StationsOf(basket).ToArray();
        if (basket is PortionBowl bowl) return bowl.Left > 0 ? bowl : FillerOf(stations[0]);
        return stations.Length > 0 && Array.TrueForAll(stations, static station => station.isBurned) ? stations[0] : basket;
    }

    /// <summary>The station that fills bowls, or the basket with what it needs for that.</summary>
    private RestaurantItem FillerOf(ZiderazTool station) =>
        station is { isEmpty: true } and not CookingStation { IsWaiting: true }
            ? kitchen.Pieces<Container>().First(basket => basket is not PortionBowl && basket.Feeds == station.GetType()) : station;

    private Container? BasketOf(Type food) => kitchen.Pieces<Container>().FirstOrDefault(container => container.Gives == food);
    private IEnumerable<ZiderazTool> StationsOf(Container basket) => kitchen.Pieces<ZiderazTool>().Where(station => station.GetType() == basket.Feeds);

    /// <summary>Whether fewer dishes of this kind are being made than the guests have ordered.</summary>
    private bool IsMissing(FoodItem order, FoodItem[] orders) =>
        kitchen.Pieces<ZiderazTool>().Select(static station => station.currentFoodItem).Concat(kitchen.Pieces<ServingPlate>().Select(static plate => plate.currentFoodItem))
            .Count(dish => dish?.GetType() == order.GetType()) < orders.Count(other => other.GetType() == order.GetType());

    /// <summary>Whether a tap on a piece does something now.</summary>
    private bool IsReady(RestaurantItem? piece) => piece switch
    {
        null => false,
        ZiderazTool station => station is { isEmpty: false, isZideraz: false } or CookingStation { IsWaiting: true },
        PortionBowl bowl => bowl.Left > 0,
        Dispenser machine => machine.IsWaiting || Array.Exists(machine.colaDishHandler.colaDishes, static glass => !glass.isEmpty),
        Container basket => basket is { IsOpen: true, isZideraz: false } && (!StationsOf(basket).Any() || StationsOf(basket).Any(static station => station.IsFree)),
        _ => true,
    };
}
