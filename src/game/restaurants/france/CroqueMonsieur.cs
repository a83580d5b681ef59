namespace Festoria;

// Croque monsieur with tomatoes. An egg, fried in a pan of its own, makes it a madame.
public class RawCorqueMadame : FoodItem;
public class CorqueMadameEggOmelette : Ingredient;
public class CorqueMadameTomato : Ingredient;

public class RawCorqueMadameContainer : RawContainer<RawCorqueMadame, CorqueMadameStave>;
public class CorqueMadameEggOmeletteContainer : RawContainer<CorqueMadameEggOmelette, CorqueMadameEggPan>;
public class CorqueMadameTomatoContainer() : ToppingContainer<CorqueMadameTomato, CorqueMadameServingPlate>("Ingredients");

public class CorqueMadameStave : CookingStation<CorqueMadameStaveZiderazToolFX, CorqueMadameServingPlate>;
public class CorqueMadameStaveZiderazToolFX : StationEffects;
public class CorqueMadameEggPan : CookingStation<CorqueMadameEggPanFX, CorqueMadameServingPlate>;
public class CorqueMadameEggPanFX : StationEffects;
public class CorqueMadameServingPlate : ServingPlate;
