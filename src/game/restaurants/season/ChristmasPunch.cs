namespace Festoria;

// Christmas punch.
public class MulledWineItem : FoodItem;
public class MulledWineDishHandler : GlassRow;
public class MulledWineDish : HotGlass;
public class MulledWineDispenser : DrinkMachine<MulledWineDishHandler, MulledWineDish, MulledWineItem>;
