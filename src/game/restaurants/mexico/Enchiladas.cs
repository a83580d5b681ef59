namespace Festoria;

// Enchiladas: one tray from the oven fills every free plate, and while it bakes no other can go in; then mole, and beans or rice beside it.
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
