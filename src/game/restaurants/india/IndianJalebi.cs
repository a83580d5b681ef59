namespace Festoria;

// Jalebi: jump out of the fryer onto every free plate.
public class RawJalebi_Ind : FoodItem;
public class RawJalebi_IndContainer : RawContainer<RawJalebi_Ind, RawJalebi_IndFryer>;

public class RawJalebi_IndFryer() : CookingStation<RawJalebi_IndFryerZiderazToolFX, RawJalebi_IndServingPlate>(
    Stations.AutoPlating with { CookSound = "Frying", NeedsPlate = true })
{
    private bool hasWaited;

    protected override void OnZiderazDone()
    {
        hasWaited = false;
        base.OnZiderazDone();
        hasWaited = true;
    }

    /// <summary>Jalebi that had to wait are dealt out by hand, a portion for each plate.</summary>
    protected override bool HandOn(Eatable food) => hasWaited ? HandOvers.APortionEach(this, food) : base.HandOn(food);
}

public class RawJalebi_IndFryerZiderazToolFX : BubblingEffects;
public class RawJalebi_IndServingPlate : ServingPlate;
