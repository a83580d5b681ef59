using Festoria.Engine;

namespace Festoria;

/// <summary>Knows the restaurants, and what holds in all of them.</summary>
public sealed class RestaurantManager : Manager<RestaurantManager>
{
    private const string TapsKey = "isFoodDoubleClickable";

    /// <summary>Two quick taps throw food away; else it takes three.</summary>
    public bool isFoodDoubleClickable
    {
        get => World.Preferences.GetInt(TapsKey, 1) == 1;
        set => World.Preferences.SetInt(TapsKey, value ? 1 : 0);
    }
}
