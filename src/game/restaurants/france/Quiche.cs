namespace Festoria;

public class RawQuicheLorraine : FoodItem;
public class RawQuicheLorraineContainer : RawContainer<RawQuicheLorraine, QuicheLorraineStave>;
public class QuicheLorraineStave() : CookingStation<QuicheLorraineStaveZiderazToolFX, QuicheLorraineServingPlate>(new() { CookSound = "OvenSound2" });
public class QuicheLorraineStaveZiderazToolFX : StationEffects;
public class QuicheLorraineServingPlate : ServingPlate;
