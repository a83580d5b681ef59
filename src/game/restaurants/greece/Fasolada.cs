namespace Festoria;

// Fasolada (bean soup) with bread, olives and feta.
public class RawFasolada : FoodItem;
public class FasoladaBread : Ingredient;
public class FasoladaOlive : Ingredient;
public class FasoladaCheese : Ingredient;

public class RawFasoladaContainer : RawContainer<RawFasolada, FasoladaStave>;
public class FasoladaBreadContainer() : ToppingContainer<FasoladaBread, FasoladaServingPlate>("Ingredients");
public class FasoladaOliveContainer() : ToppingContainer<FasoladaOlive, FasoladaServingPlate>("Ingredients");
public class FasoladaCheeseContainer() : ToppingContainer<FasoladaCheese, FasoladaServingPlate>("Ingredients");

public class FasoladaStave() : CookingStation<FasoladaStaveZiderazToolFX, FasoladaServingPlate>(new() { CookSound = "Boiling" });
public class FasoladaStaveZiderazToolFX : BubblingEffects;
public class FasoladaServingPlate : ServingPlate;
