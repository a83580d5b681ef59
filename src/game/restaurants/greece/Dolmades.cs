namespace Festoria;

// Dolmades (stuffed vine leaves) with lemon and tzatziki. One pot fills every free plate.
public class RawDolmades : FoodItem;
public class DolmadesLemon : Ingredient;
public class DolmadesTzatzikiSauce : Ingredient;

public class RawDolmadesContainer : RawContainer<RawDolmades, DolmadesStave>;
public class DolmadesLemonContainer() : ToppingContainer<DolmadesLemon, DolmadesServingPlate>("Ingredients");
public class DolmadesTzatzikiSauceContainer : ToppingContainer<DolmadesTzatzikiSauce, DolmadesServingPlate>;

public class DolmadesStave() : CookingStation<DolmadesStaveZiderazToolFX, DolmadesServingPlate>(
    new() { CookSound = "Boiling", HandOver = HandOvers.AllPlates, ThrowsUnseen = true });
public class DolmadesStaveZiderazToolFX : BubblingEffects;
public class DolmadesServingPlate : ServingPlate;
