namespace Festoria;

// Egg drop soup with mushrooms, spring onion and coriander.
public class ChineseDinnerRawSoup : FoodItem;
public class SoupMushroom : Ingredient;
public class SoupGreenOnion : Ingredient;
public class ChineseDinnerSoupCorriander : Ingredient;

public class ChineseDinnerRawSoupContainer : RawContainer<ChineseDinnerRawSoup, ChineseRawSoupFryer>;
public class SoupMushroomContainer() : ToppingContainer<SoupMushroom, ChineseRawDinnerSoupServingPlate>("Ingredients");
public class SoupGreenOnionContainer() : ToppingContainer<SoupGreenOnion, ChineseRawDinnerSoupServingPlate>("Ingredients");
public class ChineseDinnerSoupCorrianderContainer() : ToppingContainer<ChineseDinnerSoupCorriander, ChineseRawDinnerSoupServingPlate>("Ingredients");

public class ChineseRawSoupFryer() : CookingStation<ChineseRawSoupFryerZiderazToolFX, ChineseRawDinnerSoupServingPlate>(
    new() { CookSound = "MaxicanLunchSoupBoil", PlateSound = "Plate6" });
public class ChineseRawSoupFryerZiderazToolFX : BubblingEffects;
public class ChineseRawDinnerSoupServingPlate : ServingPlate;
