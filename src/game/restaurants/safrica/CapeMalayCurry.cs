namespace Festoria;

// Cape Malay curry with rice, onion and lemon.
public class RawCapeMalayCurry : FoodItem;
public class CapeMalayCurryRice : Ingredient;
public class CapeMalayCurryOnion : Ingredient;
public class CapeMalayCurryLemon : Ingredient;

public class RawCapeMalayCurryContainer : RawContainer<RawCapeMalayCurry, CapeMalayCurryStave>;
public class CapeMalayCurryRiceContainer() : ToppingContainer<CapeMalayCurryRice, CapeMalayCurryServingPlate>("Ingredients");
public class CapeMalayCurryOnionContainer() : ToppingContainer<CapeMalayCurryOnion, CapeMalayCurryServingPlate>("Ingredients");
public class CapeMalayCurryLemonContainer() : ToppingContainer<CapeMalayCurryLemon, CapeMalayCurryServingPlate>("Ingredients");

public class CapeMalayCurryStave() : CookingStation<CapeMalayCurryStaveZiderazToolFX, CapeMalayCurryServingPlate>(new() { CookSound = "Boiling" });
public class CapeMalayCurryStaveZiderazToolFX : BubblingEffects;
public class CapeMalayCurryServingPlate : ServingPlate;
