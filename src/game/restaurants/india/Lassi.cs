using Festoria.Engine;

namespace Festoria;

public class LassiItem : FoodItem;
public class LassiDishHandler : GlassRow;
public class LassiDish : Glass
{
    protected override Particles? Rising { get; } = Sprays.Bubbles(46);
}

public class LassiDispenser : DrinkMachine<LassiDishHandler, LassiDish, LassiItem>;
