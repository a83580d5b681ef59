namespace Festoria;

// Cola with lime.
public class ColaItem : FoodItem;
public class ColaDishHandler : GlassRow;
public class ColaDish : Glass;
public class ColaDispenser : DrinkMachine<ColaDishHandler, ColaDish, ColaItem>;
