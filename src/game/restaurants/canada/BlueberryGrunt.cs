namespace Festoria;

// Blueberry grunt with cream.
public class RawBlueberryGrunt : FoodItem;
public class BlueberryGruntCream : Ingredient;

public class RawBlueberryGruntContainer : RawContainer<RawBlueberryGrunt, BlueberryGruntStove>;
public class BlueberryGruntCreamContainer : ToppingContainer<BlueberryGruntCream, BlueberryGruntServingPlate>;

public class BlueberryGruntStove : CookingStation<BlueberryGruntStoveZiderazToolFX, BlueberryGruntServingPlate>;
public class BlueberryGruntStoveZiderazToolFX : StationEffects;
public class BlueberryGruntServingPlate : ServingPlate;
