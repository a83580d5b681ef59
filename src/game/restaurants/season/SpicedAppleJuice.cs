namespace Festoria;

// Spiced apple juice.
public class CinnamonDrinkItem : FoodItem;
public class CinnamonDrinkDishHandler : GlassRow;
public class CinnamonDrinkDish : Glass;
public class CinnamonDrinkDispenser : DrinkMachine<CinnamonDrinkDishHandler, CinnamonDrinkDish, CinnamonDrinkItem>;
