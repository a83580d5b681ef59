namespace Festoria;

// Vada pav: a roll lies on its plate first; then a fried potato ball goes into it.
public class VadaPav : FoodItem;
public class Vada : Ingredient;

public class VadaPavContainer() : PlateBaseContainer<VadaPav, VadaPavPlate>("FoodCommonTap");
public class VadaContainer : RawContainer<Vada, VadaZiderazTool>;

public class VadaZiderazTool() : CookingStation<VadaZiderazToolFX, VadaPavPlate>(new() { CookSound = "Frying", PlateSound = null });
public class VadaZiderazToolFX : BubblingEffects;
public class VadaPavPlate : BasePlate;
