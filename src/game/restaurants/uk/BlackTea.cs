namespace Festoria;

public class BlackTeaItem : FoodItem;
public class BlackTeaDishHandler : GlassRow;
public class BlackTeaDish : HotGlass;
public class BlackTeaDispenser : DrinkMachine<BlackTeaDishHandler, BlackTeaDish, BlackTeaItem>;
