namespace Festoria;

public class ChineseFiveSpiceFizz : FoodItem;
public class ChineseFiveSpiceFizzDishHandler : GlassRow;
public class ChineseFiveSpiceFizzDish : Glass;
public class ChineseFiveSpiceFizzDispenser : DrinkMachine<ChineseFiveSpiceFizzDishHandler, ChineseFiveSpiceFizzDish, ChineseFiveSpiceFizz>;
