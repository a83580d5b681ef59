namespace Festoria;

// Ginger fizz.
public class PotstillBrandyItem : FoodItem;
public class PotstillBrandyDishHandler : GlassRow;
public class PotstillBrandyDish : Glass;
public class PotstillBrandyDispenser : DrinkMachine<PotstillBrandyDishHandler, PotstillBrandyDish, PotstillBrandyItem>;
