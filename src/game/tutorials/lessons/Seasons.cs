namespace Festoria;

// What is unlike anything else in the kitchens of the seasons.

/// <summary>Eggs are painted all at once, and put into the baskets one by one.</summary>
public class EggPainterTutorial() : Tutorial(
    new Guest(orders: [new(3, 0)]),
    new Tap(static () => Kitchen.Find<ColoringEggMaker>(static painter => painter.IsWaiting), "Paint some eggs"),
    new Tap(static () => Kitchen.Find<BlueEggContainer>(static bowl => bowl.Left > 0), "Put one in a basket"),
    new Tap<ColoringEggPlate>("Serve it!"));

/// <summary>A turkey is cooked twice.</summary>
public class TurkeyTutorial() : Tutorial(
    new Guest(orders: [new(2, 0)]),
    new Tap<RawTurkeyContainer>("First, the turkey goes into the pot"),
    new Cook<TurkeyZiderazToolSecond>(),
    new Tap<TurkeyZiderazToolSecond>("Now into the oven!"),
    new Cook<TurkeyZiderazTool>(),
    new Tap<TurkeyZiderazTool>("It's ready! Take it out"),
    new Tap<MashedPotatoContainer>("Add Mashed Potatoes"),
    new Tap<TurkeyServingPlate>("Serve it!"));
