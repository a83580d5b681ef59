namespace Festoria;

public class Miso_SoupItem : FoodItem;
public class Miso_SoupDishHandler : GlassRow;
public class Miso_SoupDish : HotGlass;
public class Miso_SoupDispenser : DrinkMachine<Miso_SoupDishHandler, Miso_SoupDish, Miso_SoupItem>;
