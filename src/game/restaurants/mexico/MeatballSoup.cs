namespace Festoria;

// Meatball soup with rice, and avocado on it.
public class RawMeatBallSoup : FoodItem;
public class SoupRice : Ingredient;
public class MeatballSoupAvocado : Ingredient;

public class RawMeatBallSoupContainer : RawContainer<RawMeatBallSoup, RawBallZiderazTool>;
public class SoupRiceContainer() : ToppingContainer<SoupRice, SoupBowl>("Ingredients");
public class MeatBallSoupAvocadoContainer() : ToppingContainer<MeatballSoupAvocado, SoupBowl>("Ingredients");

public class RawBallZiderazTool() : CookingStation<RawBallZiderazToolFX, SoupBowl>(new() { CookSound = "MaxicanLunchSoupBoil", PlateSound = "PlateCommon" });
public class RawBallZiderazToolFX : SimmeringEffects;
public class SoupBowl : ServingPlate;
