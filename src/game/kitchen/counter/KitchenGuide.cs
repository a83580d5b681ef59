using Festoria.Engine;

namespace Festoria;

/// <summary>Knows which piece has to be tapped next for what the guests have ordered.</summary>
public sealed class KitchenGuide(MainLoader kitchen) : Component
{
    /// <summary>When the player last tapped a piece of the kitchen.</summary>
    public double LastTap { get; private set; }

    /// <summary>Called for every tap on a piece of the kitchen.</summary>
    public void OnTapped() => LastTap = Clock.Now;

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
        (piece is ZiderazTool { isBurned: true } or ServingPlate { IsInTheWay: true }) && GamePlayManager.instance.specialConstraint != SpecialConstraint.NO_DUSTBIN;

    private RestaurantItem? NextFor(FoodItem order)
    {
        if (kitchen.Pieces<Dispenser>().FirstOrDefault(machine => machine.eatablePrefab.GetType() == order.GetType()) is { } machine) return machine;
        var plate = kitchen.Pieces<ServingPlate>().Where(plate => plate.currentFoodItem?.CanBecome(order) == true).MaxBy(static plate => plate.currentFoodItem!.ingredients.Count);
        if (plate == null) return SourceOf(order.GetType());
        var missing = order.ingredients.Where(item => !plate.currentFoodItem!.Has(item.GetType())).MinBy(static item => item.orderIndex); // what lies below comes first
        return missing == null ? plate : SourceOf(missing.GetType());
    }

    /// <summary>The side plate or station that has this food, or else the bowl or basket that gives it. While burnt food keeps all stations from the basket, it is a station to be cleared.</summary>
    private RestaurantItem? SourceOf(Type food)
    {
        if (kitchen.Pieces<SidePlate>().FirstOrDefault(side => side.Left > 0 && side.portion!.GetType() == food) is { } side) return side;
        if (kitchen.Pieces<ZiderazTool>().FirstOrDefault(station => !station.isBurned && station.currentFoodItem?.GetType() == food) is { } cooking) return cooking;
        if (BasketOf(food) is not { } basket) return null;
        if (basket is PortionBowl { Left: 0 }) return StationsOf(basket).FirstOrDefault(); // it fills the bowl
        var stations = StationsOf(basket).ToArray();
        return stations.Length > 0 && Array.TrueForAll(stations, static station => station.isBurned) ? stations[0] : basket;
    }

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
        CookingStation { IsWaiting: true } => true,
        ZiderazTool station => station is { isEmpty: false, isZideraz: false },
        Dispenser machine => Array.Exists(machine.colaDishHandler.colaDishes, static glass => !glass.isEmpty),
        Container basket => basket is { IsOpen: true, isZideraz: false } && (!StationsOf(basket).Any() || StationsOf(basket).Any(static station => station.IsFree)),
        _ => true,
    };
}
