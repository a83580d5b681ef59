using Festoria.Engine;

namespace Festoria;

/// <summary>Counts the quick taps that throw food away.</summary>
public sealed class ThrowTaps(Clock clock)
{
    /// <summary>Seconds within which the next tap has to come. Taps on food that is burnt or in the way can mean nothing else, and may take longer.</summary>
    public const float Quick = .35f, Leisurely = 1.2f;
    private double last = double.MinValue;
    private int count;

    /// <summary>How many quick taps it takes, as the player has chosen in the settings: two or three.</summary>
    public static int Needed => RestaurantManager.instance.isFoodDoubleClickable ? 2 : 3;

    /// <summary>Whether the last tap was the one that throws the food away. The next tap begins anew.</summary>
    public bool isDoubleClicked => count >= Needed;

    public void Add(float within = Leisurely) => (count, last) = (!isDoubleClicked && clock.Now - last < within ? count + 1 : 1, clock.Now);

    /// <summary>Counts a tap on food that is still good: if it burns before the next one, that may throw it away.</summary>
    public void AddEarly()
    {
        Add();
        count = Math.Min(count, Needed - 1);
    }
}
