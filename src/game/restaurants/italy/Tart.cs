namespace Festoria;

// Almond tart with cream and berries. A tap on the mixer whips cream for three tarts.
public class RawPie : FoodItem;
public class PieGel : Ingredient; // vanilla cream
public class PieBlueberry : Ingredient;
public class PieRasberry : Ingredient;

public class RawPieContainer : RawContainer<RawPie, RawPieFryer>;
public class PieGelContainer() : PortionBowl<PieGel, PieCreamMixer>("Chutney");
public class PieBlueberryContainer() : ToppingContainer<PieBlueberry, RawPieServingPlate>("Ingredients");
public class PieRasberryContainer() : ToppingContainer<PieRasberry, RawPieServingPlate>("Ingredients");

public class PieCreamMixer() : CookingStation<PieCreamMixerFX, RawPieServingPlate>(Stations.BowlFilling with { CookSound = "Mixer Sound 1" });
public class PieCreamMixerFX : MixingEffects;
public class RawPieFryer() : CookingStation<RawPieFryerZiderazToolFX, RawPieServingPlate>(new() { CookSound = "OvenSound2", PlateSound = "Plate2" });
public class RawPieFryerZiderazToolFX : StationEffects;
public class RawPieServingPlate : ServingPlate;
