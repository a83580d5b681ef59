namespace Festoria;

// Masala chai.
public class IndiaTeaItem : FoodItem;
public class IndiaTeaDishHandler : GlassRow;
public class IndiaTeaDish : HotGlass;
public class IndiaTeaJug : DrinkMachine<IndiaTeaDishHandler, IndiaTeaDish, IndiaTeaItem>;
