using System.Numerics;

namespace Festoria;

// Tea.
public class TeaItem : FoodItem;
public class TeaDishHandler : GlassRow;
public class TeaDish : HotGlass;

public class TeaDispenser : DrinkMachine<TeaDishHandler, TeaDish, TeaItem>
{
    protected override Vector2? Tap => new(-97, -24);
    public override void PlayFullSound() => SoundManager.instance?.PlateSound5();
}
