namespace Festoria;

// Cranberry juice.
public class CaribouRedWineItem : FoodItem;
public class CaribouRedWineDishHandler : GlassRow;
public class CaribouRedWineDish : Glass;
public class CaribouRedWineDispenser : DrinkMachine<CaribouRedWineDishHandler, CaribouRedWineDish, CaribouRedWineItem>;
