using Festoria.Engine;

namespace Festoria;

/// <summary>Counts the quick taps that throw food away: two or three, as the player likes it.</summary>
public sealed class ThrowTaps(Clock clock)
{
    private const float Quick = .35f;
    private double clickTime = double.MinValue;
    private int clickCount;

    /// <summary>Counts a tap.</summary>
    /// <returns>Whether it was the last that it takes.</returns>
    public bool isDoubleClicked()
    {
        clickCount = clock.Now - clickTime < Quick ? clickCount + 1 : 1;
        if (clickCount >= (RestaurantManager.instance.isFoodDoubleClickable ? 2 : 3)) { clickCount = 0; return true; }
        clickTime = clock.Now;
        return false;
    }
}
