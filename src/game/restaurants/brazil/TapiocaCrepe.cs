namespace Festoria;

// Tapioca crepes with banana, chocolate and papaya.
public class RawTapiocaCrepes : FoodItem;
public class Banana : Ingredient;
public class ChocolateBrazil : Ingredient;
public class Papaya : Ingredient;

public class RawTapiocaCrepesContainer : RawContainer<RawTapiocaCrepes, TapiocaCrepesStave>;
public class BananaContainer() : ToppingContainer<Banana, TapiocaCrepesServingPlate>("Ingredients");
public class ChocolateBrazilContainer : ToppingContainer<ChocolateBrazil, TapiocaCrepesServingPlate>;
public class PapayaContainer() : ToppingContainer<Papaya, TapiocaCrepesServingPlate>("Ingredients");

public class TapiocaCrepesStave : CookingStation<TapiocaCrepesStaveZiderazToolFX, TapiocaCrepesServingPlate>;
public class TapiocaCrepesStaveZiderazToolFX : StationEffects;
public class TapiocaCrepesServingPlate : ServingPlate;
