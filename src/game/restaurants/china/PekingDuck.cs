namespace Festoria;

// Peking duck with pancakes, cucumber and soy sauce.
public class RawDuck : FoodItem;
public class DuckBread : Ingredient; // pancakes
public class DuckSalad : Ingredient; // cucumber
public class DuckChutney : Ingredient; // soy sauce

public class RawDuckContainer : RawContainer<RawDuck, RawDuckFryer>;
public class DuckBreadContainer() : ToppingContainer<DuckBread, DuckServingPlate>("Ingredients");
public class DuckSaladContainer() : ToppingContainer<DuckSalad, DuckServingPlate>("Ingredients");
public class DuckChutneyContainer : ToppingContainer<DuckChutney, DuckServingPlate>;

public class RawDuckFryer() : CookingStation<RawDuckFryerZiderazToolFX, DuckServingPlate>(new() { CookSound = "OvenSound2", PlateSound = "Plate5" });
public class RawDuckFryerZiderazToolFX : StationEffects;
public class DuckServingPlate : ServingPlate;
