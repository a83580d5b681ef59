namespace Festoria;

public class WatermelonJuiceItem : FoodItem;
public class WatermelonJuiceDishHandler : GlassRow;
public class WatermelonJuiceDish : Glass;
public class WatermelonJuiceDispenser : DrinkMachine<WatermelonJuiceDishHandler, WatermelonJuiceDish, WatermelonJuiceItem>;
