namespace Festoria;

// Acai: one blend fills every free bowl by itself. Meanwhile the berries are shut.
public class RawAcaiNaTigel : FoodItem;
public class AcaiNaTigelStrawberry : Ingredient;
public class AcaiNaTigelKiwi : Ingredient;

public class RawAcaiNaTigelContainer : RawContainer<RawAcaiNaTigel, AcaiNaTigelStave>;
public class AcaiNaTigelStrawberryContainer() : ToppingContainer<AcaiNaTigelStrawberry, AcaiNaTigelServingPlate>("Ingredients");
public class AcaiNaTigelKiwiContainer() : ToppingContainer<AcaiNaTigelKiwi, AcaiNaTigelServingPlate>("Ingredients");

public class AcaiNaTigelStave() : CookingStation<AcaiNaTigelStaveZiderazToolFX, AcaiNaTigelServingPlate>(
    Stations.AutoPlating with { CookSound = "Mixer Sound 1", LocksContainer = true, NeedsPlate = true });
public class AcaiNaTigelStaveZiderazToolFX : MixingEffects;
public class AcaiNaTigelServingPlate : ServingPlate;
