namespace Festoria;

// Ratatouille with basil and cheese.
public class RawRatatouille : FoodItem;
public class RatatouilleBasil : Ingredient;
public class RatatouilleRomanoCheese : Ingredient;

public class RawRatatouilleContainer : RawContainer<RawRatatouille, RawRatatouilleFryer>;
public class RatatouilleBasilContainer() : ToppingContainer<RatatouilleBasil, RawRatatouilleServingPlate>("Ingredients");
public class RatatouilleRomanoCheeseContainer() : ToppingContainer<RatatouilleRomanoCheese, RawRatatouilleServingPlate>("Ingredients");

public class RawRatatouilleFryer() : CookingStation<RawRatatouilleFryerZiderazToolFX, RawRatatouilleServingPlate>(new() { CookSound = "OvenSound1" });
public class RawRatatouilleFryerZiderazToolFX : StationEffects;
public class RawRatatouilleServingPlate : ServingPlate;
