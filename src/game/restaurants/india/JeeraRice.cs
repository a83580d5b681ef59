namespace Festoria;

// Cumin rice with lentils, onion and papad.
public class RawDalRice : FoodItem;
public class DaalItem : Ingredient;
public class Onion : Ingredient;
public class Papad : Ingredient;

public class RawDalRiceContainer : RawContainer<RawDalRice, RiceSteamer>;
public class DaalContainer : ToppingContainer<DaalItem, DaalRiceServingPlate>;
public class OnionContainer() : ToppingContainer<Onion, DaalRiceServingPlate>("Ingredients");
public class PapadContainer() : ToppingContainer<Papad, DaalRiceServingPlate>("Ingredients");

public class RiceSteamer() : CookingStation<RiceSteamerZiderazToolFX, DaalRiceServingPlate>(new() { CookSound = "Boiling" });
public class RiceSteamerZiderazToolFX : BubblingEffects;
public class DaalRiceServingPlate : ServingPlate;
