namespace Festoria;

// Yogurt with mint.
public class SaltedYogurtItem : FoodItem;
public class YogurtJugDishHandler : GlassRow;
public class SaltedYogurtDish : Glass;
public class YogurtJugDispenser : DrinkMachine<YogurtJugDishHandler, SaltedYogurtDish, SaltedYogurtItem>;
