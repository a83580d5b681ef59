namespace Festoria;

// Moqueca (fish stew) with rice, then coriander and lemon.
public class RawMoqueca : FoodItem;
public class MoquecaRice : Ingredient;
public class MoquecaCoriander : Ingredient;
public class MoquecaLemon : Ingredient;

public class RawMoquecaContainer : RawContainer<RawMoqueca, MoquecaStave>;
public class MoquecaRiceContainer() : ToppingContainer<MoquecaRice, MoquecaServingPlate>("Ingredients");
public class MoquecaCorianderContainer() : ToppingContainer<MoquecaCoriander, MoquecaServingPlate>("Ingredients");
public class MoquecaLemonContainer() : ToppingContainer<MoquecaLemon, MoquecaServingPlate>("Ingredients");

public class MoquecaStave() : CookingStation<MoquecaStaveZiderazToolFX, MoquecaServingPlate>(new() { CookSound = "Boiling" });
public class MoquecaStaveZiderazToolFX : BubblingEffects;
public class MoquecaServingPlate : ServingPlate;
