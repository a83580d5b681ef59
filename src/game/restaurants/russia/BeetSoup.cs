namespace Festoria;

public class RawBeet : FoodItem;
public class RawBeetContainer : RawContainer<RawBeet, BeetStave>;
public class BeetStave() : CookingStation<BeetStaveZiderazToolFX, BeetSoupServingPlate>(new() { CookSound = "Boiling" });
public class BeetStaveZiderazToolFX : BubblingEffects;
public class BeetSoupServingPlate : ServingPlate;
