namespace Festoria;

// Crumpets. While some are on the griddle, their dish is shut.
public class RawCrumpets : FoodItem;
public class RawCrumpetsContainer : RawContainer<RawCrumpets, CrumpetsStave>;
public class CrumpetsStave() : CookingStation<CrumpetsStaveZiderazToolFX, CrumpetsServingPlate>(Stations.Oven);
public class CrumpetsStaveZiderazToolFX : StationEffects;
public class CrumpetsServingPlate : ServingPlate;
