namespace Festoria;

// Tea from the samovar.
public class RussiaTeaItem : FoodItem;
public class RussiaTeaDishHandler : GlassRow;
public class RussiaTeaDish : HotGlass;
public class RussiaTeaDispenser : DrinkMachine<RussiaTeaDishHandler, RussiaTeaDish, RussiaTeaItem>;
