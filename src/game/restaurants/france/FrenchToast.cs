namespace Festoria;

// French toast with bananas, berries or both.
public class RawPainPerdu : FoodItem;
public class PainPerduBananaFoster : Ingredient;
public class PainPerduMixedBerries : Ingredient;

public class RawPainPerduContainer : RawContainer<RawPainPerdu, PainPerduStave>;
public class PainPerduBananaFosterContainer() : ToppingContainer<PainPerduBananaFoster, PainPerduServingPlate>("Ingredients");
public class PainPerduMixedBerriesContainer() : ToppingContainer<PainPerduMixedBerries, PainPerduServingPlate>("Ingredients");

public class PainPerduStave : CookingStation<PainPerduStaveZiderazToolFX, PainPerduServingPlate>;
public class PainPerduStaveZiderazToolFX : StationEffects;
public class PainPerduServingPlate : ServingPlate;
