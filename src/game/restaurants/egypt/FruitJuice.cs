namespace Festoria;

public class FruitJuiceItem : FoodItem;
public class FruitJuiceDishHandler : GlassRow;
public class FruitJuiceDish : Glass;
public class FruitJuiceJug : DrinkMachine<FruitJuiceDishHandler, FruitJuiceDish, FruitJuiceItem>;
