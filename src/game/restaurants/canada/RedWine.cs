namespace Festoria;

// Caribou, the spiced red wine of the winter carnival.
public class CaribouRedWineItem : FoodItem;
public class CaribouRedWineDishHandler : GlassRow;
public class CaribouRedWineDish : Glass;
public class CaribouRedWineDispenser : DrinkMachine<CaribouRedWineDishHandler, CaribouRedWineDish, CaribouRedWineItem>;
