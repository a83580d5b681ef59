namespace Festoria;

public class TeaItem : FoodItem;
public class TeaDishHandler : GlassRow;
public class TeaDish : HotGlass;

public class TeaDispenser : DrinkMachine<TeaDishHandler, TeaDish, TeaItem>
{
    public override void PlayFullSound() => SoundManager.instance?.PlateSound5();
}
