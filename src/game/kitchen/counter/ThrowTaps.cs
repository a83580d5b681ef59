using Festoria.Engine;

namespace Festoria;

/// <summary>Counts the quick taps that throw food away.</summary>
public sealed class ThrowTaps(Clock clock)
{
    /// <summary>Seconds within which the next tap has to come. Taps on food that is burnt or in the way can mean nothing else, and may take longer.</summary>
    public const float Quick = .35f, Leisurely = .8f;
    private double clickTime = double.MinValue;
    private int clickCount;

    /// <summary>How many quick taps it takes, as the player has chosen in the settings: two or three.</summary>
    public static int Needed => RestaurantManager.instance.isFoodDoubleClickable ? 2 : 3;

    /// <summary>Counts a tap.</summary>
    /// <returns>Whether this was the last tap that it takes.</returns>
    public bool isDoubleClicked(float within = Leisurely)
    {
        clickCount = clock.Now - clickTime < within ? clickCount + 1 : 1;
        if (clickCount >= Needed) { clickCount = 0; return true; }
        clickTime = clock.Now;
        return false;
    }
}
