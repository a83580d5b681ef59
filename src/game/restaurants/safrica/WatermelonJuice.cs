namespace Festoria;

public class WatermelonFruitJuiceItem : FoodItem;
public class WatermelonFruitJuiceDishHandler : GlassRow;
public class WatermelonFruitJuiceDish : Glass;
public class WatermelonFruitJuiceDispenser : DrinkMachine<WatermelonFruitJuiceDishHandler, WatermelonFruitJuiceDish, WatermelonFruitJuiceItem>;
