namespace Festoria;

// Buffalo wings with celery, lemon and sour cream.
public class RawBuffalo_Wing : FoodItem;
public class Buffalo_WingSourCream : Ingredient;
public class Buffalo_WingCelery : Ingredient;
public class Buffalo_WingLemon : Ingredient;

public class RawBuffalo_WingContainer : RawContainer<RawBuffalo_Wing, Buffalo_WingStave>;
public class Buffalo_WingSourCreamContainer : ToppingContainer<Buffalo_WingSourCream, Buffalo_WingServingPlate>;
public class Buffalo_WingCeleryContainer() : ToppingContainer<Buffalo_WingCelery, Buffalo_WingServingPlate>("Ingredients");
public class Buffalo_WingLemonContainer() : ToppingContainer<Buffalo_WingLemon, Buffalo_WingServingPlate>("Ingredients");

public class Buffalo_WingStave() : CookingStation<Buffalo_WingStaveZiderazToolFX, Buffalo_WingServingPlate>(new() { CookSound = "Frying" });
public class Buffalo_WingStaveZiderazToolFX : BubblingEffects;
public class Buffalo_WingServingPlate : ServingPlate;
