namespace Festoria;

// Lime cooler.
public class Mekhong_Thai_Spirit_CocktailsItem : FoodItem;
public class Mekhong_Thai_Spirit_CocktailsDishHandler : GlassRow;
public class Mekhong_Thai_Spirit_CocktailsDish : Glass;
public class Mekhong_Thai_Spirit_CocktailsDispenser : DrinkMachine<Mekhong_Thai_Spirit_CocktailsDishHandler, Mekhong_Thai_Spirit_CocktailsDish, Mekhong_Thai_Spirit_CocktailsItem>;
