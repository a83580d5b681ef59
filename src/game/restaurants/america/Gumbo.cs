namespace Festoria;

// Shrimp gumbo with rice and spring onion.
public class RawShrimp_Gumbo : FoodItem;
public class Shrimp_Gumbo_Rice : Ingredient;
public class Shrimp_Gumbo_Spring_Onion : Ingredient;

public class RawShrimp_GumboContainer : RawContainer<RawShrimp_Gumbo, Shrimp_GumboStave>;
public class Shrimp_Gumbo_RiceContainer() : ToppingContainer<Shrimp_Gumbo_Rice, Shrimp_GumboServingPlate>("Ingredients");
public class Shrimp_Gumbo_Spring_OnionContainer() : ToppingContainer<Shrimp_Gumbo_Spring_Onion, Shrimp_GumboServingPlate>("Ingredients");

public class Shrimp_GumboStave() : CookingStation<Shrimp_GumboStaveZiderazToolFX, Shrimp_GumboServingPlate>(new() { CookSound = "Boiling" });
public class Shrimp_GumboStaveZiderazToolFX : BubblingEffects;
public class Shrimp_GumboServingPlate : ServingPlate;
