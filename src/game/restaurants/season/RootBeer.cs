namespace Festoria;

// Root beer.
public class GuinnessStoutItem : FoodItem;
public class GuinnessStoutDishHandler : GlassRow;
public class GuinnessStoutDish : Glass;
public class GuinnessStoutDispenser : DrinkMachine<GuinnessStoutDishHandler, GuinnessStoutDish, GuinnessStoutItem>;
