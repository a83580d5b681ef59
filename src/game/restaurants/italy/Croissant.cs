namespace Festoria;

// Croissants with chocolate, then strawberries.
public class RawCroissant : FoodItem;
public class CroissantChocolate : Ingredient;
public class CroissantStrawberry : Ingredient;

public class RawCroissantContainer : RawContainer<RawCroissant, RawCroissantFryer>;
public class CroissantChocolateContainer() : ToppingContainer<CroissantChocolate, RawCroissantServingPlate>("AddSauce");
public class CroissantStrawberryContainer() : ToppingContainer<CroissantStrawberry, RawCroissantServingPlate>("Ingredients");

public class RawCroissantFryer() : CookingStation<RawCroissantFryerZiderazToolFX, RawCroissantServingPlate>(
    new() { CookSound = "OvenSound1", PlateSound = "Plate2", ThrowsUnseen = true });
public class RawCroissantFryerZiderazToolFX : StationEffects;
public class RawCroissantServingPlate : ServingPlate;
