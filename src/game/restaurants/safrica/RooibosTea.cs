namespace Festoria;

public class RooibosTeaItem : FoodItem;
public class RooibosTeaDishHandler : GlassRow;
public class RooibosTeaDish : HotGlass;
public class RooibosTeaDispenser : DrinkMachine<RooibosTeaDishHandler, RooibosTeaDish, RooibosTeaItem>;
