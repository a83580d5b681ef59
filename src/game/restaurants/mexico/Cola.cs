using System.Numerics;

namespace Festoria;

// Cola with lime.
public class ColaItem : FoodItem;
public class ColaDishHandler : GlassRow;
public class ColaDish : Glass;
public class ColaDispenser : DrinkMachine<ColaDishHandler, ColaDish, ColaItem> { protected override Vector2? Tap => new(-30, -50); }
