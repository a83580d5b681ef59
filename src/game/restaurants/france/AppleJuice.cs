namespace Festoria;

// Apple juice.
public class CognacItem : FoodItem;
public class CognacDishHandler : GlassRow;
public class CognacDish : Glass;
public class CognacDispenser : DrinkMachine<CognacDishHandler, CognacDish, CognacItem>;
