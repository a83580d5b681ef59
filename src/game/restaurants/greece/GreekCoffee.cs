namespace Festoria;

// Greek coffee.
public class GreekCoffeeItem : FoodItem;
public class GreekCoffeeDishHandler : RoundOfGlasses;
public class GreekCoffeeDish : HotGlass;
public class GreekCoffeeDispenser : DrinkMachine<GreekCoffeeDishHandler, GreekCoffeeDish, GreekCoffeeItem>;
