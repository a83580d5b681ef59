namespace Festoria;

public class AvocadoSmoothieItem : FoodItem;
public class AvocadoSmoothieDishHandler : GlassRow;
public class AvocadoSmoothieDish : Glass;
public class AvocadoSmoothieDispenser : DrinkMachine<AvocadoSmoothieDishHandler, AvocadoSmoothieDish, AvocadoSmoothieItem>;
