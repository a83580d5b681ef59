namespace Festoria;

// Sticky rice with mango and coconut milk.
public class RawMango_Sticky_Rice : FoodItem;
public class CoconutMilkThailand : Ingredient;
public class MangoThiland : Ingredient;

public class RawMango_Sticky_RiceContainer : RawContainer<RawMango_Sticky_Rice, Mango_Sticky_RiceStave>;
public class CoconutMilkThailandContainer : ToppingContainer<CoconutMilkThailand, Mango_Sticky_RiceServingPlate>;
public class MangoThilandContainer() : ToppingContainer<MangoThiland, Mango_Sticky_RiceServingPlate>("Ingredients");

public class Mango_Sticky_RiceStave() : CookingStation<Mango_Sticky_RiceStaveZiderazToolFX, Mango_Sticky_RiceServingPlate>(new() { CookSound = "Boiling" });
public class Mango_Sticky_RiceStaveZiderazToolFX : StationEffects;
public class Mango_Sticky_RiceServingPlate : ServingPlate;
