namespace Festoria;

// Split pea soup with bacon.
public class RawSplitPeaSoup : FoodItem;
public class SplitPeaSoupBacon : Ingredient;

public class RawSplitPeaSoupContainer : RawContainer<RawSplitPeaSoup, SplitPeaSoupStove>;
public class SplitPeaSoupBaconContainer() : ToppingContainer<SplitPeaSoupBacon, SplitPeaSoupServingPlate>("Ingredients");

public class SplitPeaSoupStove() : CookingStation<SplitPeaSoupStoveZiderazToolFX, SplitPeaSoupServingPlate>(new() { CookSound = "Boiling" });
public class SplitPeaSoupStoveZiderazToolFX : BubblingEffects;
public class SplitPeaSoupServingPlate : ServingPlate;
