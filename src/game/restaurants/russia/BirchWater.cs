namespace Festoria;

// Birch water.
public class VodkaItem : FoodItem;
public class VodkaDishHandler : GlassRow;
public class VodkaDish : Glass;
public class VodkaDispenser : DrinkMachine<VodkaDishHandler, VodkaDish, VodkaItem>;
