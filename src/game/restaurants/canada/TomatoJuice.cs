namespace Festoria;

// Tomato juice.
public class CaesarCocktailItem : FoodItem;
public class CaesarCocktailDishHandler : GlassRow;
public class CaesarCocktailDish : Glass;
public class CaesarCocktailDispenser : DrinkMachine<CaesarCocktailDishHandler, CaesarCocktailDish, CaesarCocktailItem>;
