namespace Festoria;

// Horchata, the cold rice drink.
public class HorchataItem : FoodItem;
public class HorchataDishHandler : GlassRow;
public class HorchataDish : Glass;
public class HorchataDispenser : DrinkMachine<HorchataDishHandler, HorchataDish, HorchataItem>;
