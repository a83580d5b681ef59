namespace Festoria;

public class Soy_MilkItem : FoodItem;
public class Soy_MilkDishHandler : GlassRow;
public class Soy_MilkDish : Glass;
public class Soy_MilkDispenser : DrinkMachine<Soy_MilkDishHandler, Soy_MilkDish, Soy_MilkItem>;
