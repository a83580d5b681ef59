namespace Festoria;

// Fried tilapia with chilli sauce and lemon.
public class TilapiaFish : FoodItem;
public class TilapiaFishLemon : Ingredient;
public class TilapiaFishChilliSauce : Ingredient;

public class TilapiaFishContainer() : RawContainer<TilapiaFish, TilapiaFishFryer>("Ingredients");
public class TilapiaFishLemonContainer() : ToppingContainer<TilapiaFishLemon, TilapiaFishServingPlate>("Ingredients");
public class TilapiaFishChilliSauceContainer : ToppingContainer<TilapiaFishChilliSauce, TilapiaFishServingPlate>;

public class TilapiaFishFryer() : CookingStation<TilapiaFishFryerFX, TilapiaFishServingPlate>(new() { CookSound = "Frying" });
public class TilapiaFishFryerFX : BubblingEffects;
public class TilapiaFishServingPlate : ServingPlate;
