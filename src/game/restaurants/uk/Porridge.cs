namespace Festoria;

// Porridge with kiwi.
public class RawPorridge : FoodItem;
public class PorridgeKiwi : Ingredient;

public class RawPorridgeContainer : RawContainer<RawPorridge, PorridgeStave>;
public class PorridgeKiwiContainer() : ToppingContainer<PorridgeKiwi, PorridgeServingPlate>("Ingredients");

public class PorridgeStave() : CookingStation<PorridgeStaveZiderazToolFX, PorridgeServingPlate>(new() { CookSound = "Boiling" });
public class PorridgeStaveZiderazToolFX : BubblingEffects;
public class PorridgeServingPlate : ServingPlate;
