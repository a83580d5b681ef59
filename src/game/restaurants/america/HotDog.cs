namespace Festoria;

// Hot dog with mustard, fries and cucumber.
public class RawHotDog_America : FoodItem;
public class HotDogMusterdSauce : Ingredient;
public class HotDogFries : Ingredient;
public class HotDogCucumber : Ingredient;

public class RawHotDog_AmericaContainer : RawContainer<RawHotDog_America, HotDog_AmericaStave>;
public class HotDogMusterdSauceContainer : ToppingContainer<HotDogMusterdSauce, HotDog_AmericaServingPlate>;
public class HotDogFriesContainer() : ToppingContainer<HotDogFries, HotDog_AmericaServingPlate>("Ingredients");
public class HotDogCucumberContainer() : ToppingContainer<HotDogCucumber, HotDog_AmericaServingPlate>("Ingredients");

public class HotDog_AmericaStave : CookingStation<HotDog_AmericaStaveZiderazToolFX, HotDog_AmericaServingPlate>;
public class HotDog_AmericaStaveZiderazToolFX : StationEffects;
public class HotDog_AmericaServingPlate : ServingPlate;
