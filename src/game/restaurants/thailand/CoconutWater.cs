namespace Festoria;

// Coconut water: each coconut fills by itself.
public class CoconutWaterItem : FoodItem;
public class CoconutWaterDishHandler : GlassRow;
public class CoconutWaterDish : Glass;
public class CoconutWaterDispenser : GlassByGlass<CoconutWaterDishHandler, CoconutWaterDish, CoconutWaterItem>;
