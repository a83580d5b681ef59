namespace Festoria;

// Raspberry cooler.
public class KirItem : FoodItem;
public class KirDishHandler : GlassRow;
public class KirDish : Glass;
public class KirDispenser : DrinkMachine<KirDishHandler, KirDish, KirItem>;
