namespace Festoria;

// Spinach paratha with curd, pickle and chillies.
public class RawParatha : FoodItem;
public class ParathaCurd : Ingredient;
public class ParathaPickel : Ingredient;
public class ParathaGreenChilly : Ingredient;

public class RawParathaContainer : RawContainer<RawParatha, ParathaStave>;
public class ParathaCurdContainer : ToppingContainer<ParathaCurd, ParathaServingPlate>;
public class ParathaPickelContainer() : ToppingContainer<ParathaPickel, ParathaServingPlate>("Ingredients");
public class ParathaGreenChillyContainer() : ToppingContainer<ParathaGreenChilly, ParathaServingPlate>("Ingredients");

public class ParathaStave : CookingStation<ParathaStaveZiderazToolFX, ParathaServingPlate>;
public class ParathaStaveZiderazToolFX : StationEffects;
public class ParathaServingPlate : ServingPlate;
