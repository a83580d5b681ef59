namespace Festoria;

// Peking duck with pancakes, cucumber and soy sauce.
public class RawDuck : FoodItem;
public class DuckBread : Ingredient;
public class DuckSalad : Ingredient;
public class DuckChutney : Ingredient;

public class RawDuckContainer : RawContainer<RawDuck, RawDuckFryer>;
public class DuckBreadContainer() : ToppingContainer<DuckBread, DuckServingPlate>("Ingredients");
public class DuckSaladContainer() : ToppingContainer<DuckSalad, DuckServingPlate>("Ingredients");
public class DuckChutneyContainer : ToppingContainer<DuckChutney, DuckServingPlate>;

public class RawDuckFryer() : CookingStation<RawDuckFryerZiderazToolFX, DuckServingPlate>(new() { CookSound = "OvenSound2" });
public class RawDuckFryerZiderazToolFX : StationEffects;
public class DuckServingPlate : ServingPlate;
