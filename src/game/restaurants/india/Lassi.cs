namespace Festoria;

// Lassi.
public class LassiItem : FoodItem;
public class LassiDishHandler : GlassRow;
public class LassiDish : Glass;
public class LassiDispenser : DrinkMachine<LassiDishHandler, LassiDish, LassiItem>;
