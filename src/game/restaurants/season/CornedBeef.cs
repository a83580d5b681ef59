namespace Festoria;

// Corned beef with mustard and horseradish. One pan fills every free plate. Cabbage and potatoes are boiled in advance, one portion each.
public class RawGlazedCornBeef : FoodItem;
public class RawCabbage : Ingredient;
public class RawPotato : Ingredient;
public class CornBeffMustardSauce : Ingredient;
public class CornBeefHorseradishSauce : Ingredient;

public class RawGlazedCornBeefContainer : RawContainer<RawGlazedCornBeef, GlazedCornBeefFryer>;
public class RawCabbageContainer() : RawContainer<RawCabbage, CabbageBoiler>("Chutney");
public class RawPotatoContainer() : RawContainer<RawPotato, PotatoBoiler>("Chutney");
public class CornBeefMustardSauceContainer : ToppingContainer<CornBeffMustardSauce, GlazedCornBeefServingPlate>;
public class CornBeefHorseradishSauceContainer : ToppingContainer<CornBeefHorseradishSauce, GlazedCornBeefServingPlate>;

public class GlazedCornBeefFryer() : CookingStation<GlazedCornBeefFryerFX, GlazedCornBeefServingPlate>(Stations.Oven with { PlateSound = null, HandOver = HandOvers.APortionEach });
public class GlazedCornBeefFryerFX : StationEffects;
public class CabbageBoiler() : CookingStation<CabbageBoilerFX, CabbageServingPlate>(new() { CookSound = "Boiling" });
public class CabbageBoilerFX : BubblingEffects;
public class PotatoBoiler() : CookingStation<PotatoBoilerFX, PotatoServingPlate>(new() { CookSound = "Boiling" });
public class PotatoBoilerFX : BubblingEffects;
public class GlazedCornBeefServingPlate : ServingPlate;
public class CabbageServingPlate : SidePlate<GlazedCornBeefServingPlate> { protected override int Portions => 1; }
public class PotatoServingPlate : SidePlate<GlazedCornBeefServingPlate> { protected override int Portions => 1; }
