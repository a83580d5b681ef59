namespace Festoria;

// An egg baked in a cup.
public class RawOeufsCocotte : FoodItem;
public class RawOeufsCocotteContainer : RawContainer<RawOeufsCocotte, OeufsCocotteStave>;
public class OeufsCocotteStave() : CookingStation<OeufsCocotteStaveZiderazToolFX, OeufsCocotteServingPlate>(new() { CookSound = "OvenSound2" });
public class OeufsCocotteStaveZiderazToolFX : StationEffects;
public class OeufsCocotteServingPlate : ServingPlate;
