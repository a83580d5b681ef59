namespace Festoria;

// Fried rice in a pineapple, with shrimps and cucumber.
public class PineappleFriedRiceRaw : FoodItem;
public class FriedRiceCucumber : Ingredient;
public class FriedRiceShrimp : Ingredient;

public class PineappleFriedRiceRawContainer : RawContainer<PineappleFriedRiceRaw, PineappleFriedRiceBoiler>;
public class FriedRiceCucumberContainer() : ToppingContainer<FriedRiceCucumber, PineappleFriedRiceServingPlate>("Ingredients");
public class FriedRiceShrimpContainer() : ToppingContainer<FriedRiceShrimp, PineappleFriedRiceServingPlate>("Ingredients");

public class PineappleFriedRiceBoiler : CookingStation<PineappleFriedRiceBoilerFX, PineappleFriedRiceServingPlate>;
public class PineappleFriedRiceBoilerFX : StationEffects;
public class PineappleFriedRiceServingPlate : ServingPlate;
