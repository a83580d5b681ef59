namespace Festoria;

// Bunny chow: a hollow loaf on its plate, then lamb from the pan, then vegetables.
public class BreadBun : FoodItem;
public class RawBunnyChowRoll : Ingredient; // lamb
public class LambCarrot : Ingredient;
public class LambTomatoOnion : Ingredient;
public class LambCorriander : Ingredient;

public class BreadBunContainer() : PlateBaseContainer<BreadBun, BunnyChowRollPlate>("Plate2");
public class RawBunnyChowRollContainer : RawContainer<RawBunnyChowRoll, BunnyChowRollStave>;
public class LambCarrotContainer() : ToppingContainer<LambCarrot, BunnyChowRollPlate>("Ingredients");
public class LambTomatoOnionContainer() : ToppingContainer<LambTomatoOnion, BunnyChowRollPlate>("Ingredients");
public class LambCorrianderContainer() : ToppingContainer<LambCorriander, BunnyChowRollPlate>("Ingredients");

public class BunnyChowRollStave : CookingStation<BunnyChowRollStaveZiderazToolFX, BunnyChowRollPlate>;

/// <summary>Lamb that is ready steams no more.</summary>
public class BunnyChowRollStaveZiderazToolFX : StationEffects
{
    public override void OnCooked(float burnTime)
    {
        base.OnCooked(burnTime);
        StopSteam();
    }
}

public class BunnyChowRollPlate : BasePlate;
