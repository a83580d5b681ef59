namespace Festoria;

// Steak with green beans, garlic butter and fried potatoes: one basket of them goes onto every steak.
public class RawSteak : FoodItem;
public class SteakFriedPotato : Ingredient;
public class SteakFrenchBeans : Ingredient;
public class SteakGarlicButter : Ingredient;

public class RawSteakContainer : RawContainer<RawSteak, SteakStave>;
public class SteakFriedPotatoContainer : RawContainer<SteakFriedPotato, SteakPotatoFryer>;
public class SteakFrenchBeansContainer() : ToppingContainer<SteakFrenchBeans, SteakServingPlate>("Ingredients");
public class SteakGarlicButterContainer : ToppingContainer<SteakGarlicButter, SteakServingPlate>;

public class SteakStave : CookingStation<SteakStaveZiderazToolFX, SteakServingPlate>;
public class SteakStaveZiderazToolFX : StationEffects;
public class SteakPotatoFryer() : CookingStation<SteakPotatoFryerFX, SteakServingPlate>(new() { CookSound = "Frying", HandOver = HandOvers.AllPlates });
public class SteakPotatoFryerFX : BubblingEffects;
public class SteakServingPlate : ServingPlate;
