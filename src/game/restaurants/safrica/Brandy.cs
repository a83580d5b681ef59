namespace Festoria;

// Brandy from the still.
public class PotstillBrandyItem : FoodItem;
public class PotstillBrandyDishHandler : GlassRow;
public class PotstillBrandyDish : Glass;
public class PotstillBrandyDispenser : DrinkMachine<PotstillBrandyDishHandler, PotstillBrandyDish, PotstillBrandyItem>;
