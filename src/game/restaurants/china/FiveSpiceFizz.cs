namespace Festoria;

// Fizz of five spices.
public class ChineseFiveSpiceFizz : FoodItem;
public class ChineseFiveSpiceFizzDishHandler : GlassRow;
public class ChineseFiveSpiceFizzDish : Glass;
public class ChineseFiveSpiceFizzDispenser : DrinkMachine<ChineseFiveSpiceFizzDishHandler, ChineseFiveSpiceFizzDish, ChineseFiveSpiceFizz>;
