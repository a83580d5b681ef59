namespace Festoria;

public class Cola_AmericaItem : FoodItem;
public class Cola_AmericaDishHandler : GlassRow;
public class Cola_AmericaDish : Glass;
public class Cola_AmericaDispenser : DrinkMachine<Cola_AmericaDishHandler, Cola_AmericaDish, Cola_AmericaItem>;
