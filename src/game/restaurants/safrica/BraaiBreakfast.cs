namespace Festoria;

// Eggs with bread, bacon and grilled tomatoes.
public class RawBraaiEggs : FoodItem;
public class BraaiBaconSausages : Ingredient;
public class BraaiBread : Ingredient; // toast
public class BraaiGrilledTomatoMushrooms : Ingredient;

public class RawBraaiEggsContainer : RawContainer<RawBraaiEggs, BraaiEggsStave>;
public class BraaiBaconSausagesContainer() : ToppingContainer<BraaiBaconSausages, BraaiEggsServingPlate>("Ingredients");
public class BraaiBreadContainer() : ToppingContainer<BraaiBread, BraaiEggsServingPlate>("Ingredients");
public class BraaiGrilledTomatoMushroomsContainer() : ToppingContainer<BraaiGrilledTomatoMushrooms, BraaiEggsServingPlate>("Ingredients");

public class BraaiEggsStave : CookingStation<BraaiEggsStaveZiderazToolFX, BraaiEggsServingPlate>;
public class BraaiEggsStaveZiderazToolFX : StationEffects;
public class BraaiEggsServingPlate : ServingPlate;
