namespace Festoria;

// Vetkoek, fried buns: nobody orders them empty. A tap on the pot makes mince for three plates.
public class RawVetkoekandMince : FoodItem;
public class VetkoekMince : Ingredient;

public class RawVetkoekandMinceContainer : RawContainer<RawVetkoekandMince, VetkoekandMinceStave>;
public class VetkoekMinceContainer : PortionBowl<VetkoekMince, VetkoekMincePot>;

public class VetkoekandMinceStave() : CookingStation<VetkoekandMinceStaveZiderazToolFX, VetkoekandMinceServingPlate>(new() { CookSound = "Frying" });
public class VetkoekandMinceStaveZiderazToolFX : BubblingEffects;
public class VetkoekMincePot() : CookingStation<VetkoekMincePotFX, VetkoekandMinceServingPlate>(Stations.BowlFilling with { CookSound = "Boiling" });
public class VetkoekMincePotFX : StationEffects;
public class VetkoekandMinceServingPlate : BasePlate;
