namespace Festoria;

// Stout from the barrel.
public class GuinnessStoutItem : FoodItem;
public class GuinnessStoutDishHandler : GlassRow;
public class GuinnessStoutDish : Glass;
public class GuinnessStoutDispenser : DrinkMachine<GuinnessStoutDishHandler, GuinnessStoutDish, GuinnessStoutItem>;
