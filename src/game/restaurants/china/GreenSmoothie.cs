namespace Festoria;

public class Cabbage_Spinach_SmoothieItem : FoodItem;
public class Cabbage_Spinach_SmoothieDishHandler : GlassRow;
public class Cabbage_Spinach_SmoothieDish : Glass;

public class Cabbage_Spinach_SmoothieDispenser : DrinkMachine<Cabbage_Spinach_SmoothieDishHandler, Cabbage_Spinach_SmoothieDish, Cabbage_Spinach_SmoothieItem>;
