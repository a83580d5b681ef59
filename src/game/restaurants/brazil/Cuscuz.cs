namespace Festoria;

// Cuscuz (steamed corn).
public class RawCuscuz : FoodItem;
public class RawCuscuzContainer : RawContainer<RawCuscuz, CuscuzStave>;
public class CuscuzStave() : CookingStation<CuscuzStaveZiderazToolFX, CuscuzServingPlate>(new() { CookSound = "Boiling" });
public class CuscuzStaveZiderazToolFX : StationEffects;
public class CuscuzServingPlate : ServingPlate;
