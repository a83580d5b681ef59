namespace Festoria;

// Passion fruit juice.
public class SucoDeMaracujaItem : FoodItem;
public class SucoDeMaracujaDishHandler : GlassRow;
public class SucoDeMaracujaDish : Glass;
public class SucoDeMaracujaDispenser : DrinkMachine<SucoDeMaracujaDishHandler, SucoDeMaracujaDish, SucoDeMaracujaItem>;
