namespace Festoria;

// Orange cake. While one bakes, no other can go in.
public class RawPortokalopita : FoodItem;
public class RawPortokalopitaContainer : RawContainer<RawPortokalopita, PortokalopitaStave>;
public class PortokalopitaStave() : CookingStation<PortokalopitaStaveZiderazToolFX, PortokalopitaServingPlate>(Stations.Oven with { CookSound = "OvenSound2" });
public class PortokalopitaStaveZiderazToolFX : StationEffects;
public class PortokalopitaServingPlate : ServingPlate;
