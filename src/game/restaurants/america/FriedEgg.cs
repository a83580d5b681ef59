namespace Festoria;

// Fried eggs with toast, then bacon and avocado.
public class RawOmletEgg : FoodItem;
public class OmletBread : Ingredient; // toast
public class OmletBacon : Ingredient;
public class OmletAvacado : Ingredient;

public class RawOmletEggContainer : RawContainer<RawOmletEgg, OmletStave>;
public class OmletBreadContainer() : ToppingContainer<OmletBread, OmletServingPlate>("Ingredients");
public class OmletBaconContainer() : ToppingContainer<OmletBacon, OmletServingPlate>("Ingredients");
public class OmletAvacadoContainer() : ToppingContainer<OmletAvacado, OmletServingPlate>("Ingredients");

public class OmletStave : CookingStation<OmletStaveZiderazToolFX, OmletServingPlate>;
public class OmletStaveZiderazToolFX : StationEffects;
public class OmletServingPlate : ServingPlate;
