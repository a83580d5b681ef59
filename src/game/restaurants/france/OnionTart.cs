namespace Festoria;

// Onion tart. While one bakes, no other can go in.
public class RawPissaladiere : FoodItem;
public class RawPissaladiereContainer : RawContainer<RawPissaladiere, PissaladiereStave>;
public class PissaladiereStave() : CookingStation<PissaladiereStaveZiderazToolFX, PissaladiereServingPlate>(Stations.Oven with { CookSound = "OvenSound2" });
public class PissaladiereStaveZiderazToolFX : StationEffects;
public class PissaladiereServingPlate : ServingPlate;
