namespace Festoria;

// Enchiladas with mole, then beans and rice. One tray from the oven fills every free plate. No other can go in while it is baking.
public class RawEnchiladas : FoodItem;
public class EnchiladasMole : Ingredient;
public class EnchiladasBeans : Ingredient;
public class EnchiladasRice : Ingredient;

public class RawEnchiladasContainer : RawContainer<RawEnchiladas, EnchiladasFryer>;
public class EnchiladasMoleContainer() : ToppingContainer<EnchiladasMole, EnchiladasServingPlate>("AddSauce");
public class EnchiladasBeansContainer() : ToppingContainer<EnchiladasBeans, EnchiladasServingPlate>("Ingredients");
public class EnchiladasRiceContainer() : ToppingContainer<EnchiladasRice, EnchiladasServingPlate>("Ingredients");

public class EnchiladasFryer() : CookingStation<EnchiladasFryerZiderazToolFX, EnchiladasServingPlate>(
    Stations.Oven with { CookSound = "OvenSound1", HandOver = HandOvers.APortionEach });
public class EnchiladasFryerZiderazToolFX : StationEffects;
public class EnchiladasServingPlate : ServingPlate;
