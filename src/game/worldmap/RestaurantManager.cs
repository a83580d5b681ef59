using Festoria.Engine;

namespace Festoria;

/// <summary>Knows the restaurants, and what holds in all of them.</summary>
public sealed class RestaurantManager : Manager<RestaurantManager>
{
    private const string TapsKey = "isFoodDoubleClickable";

    /// <summary>How many levels each restaurant has, by world.</summary>
    public int[][] levelsPerRestaurant { get; } = [.. Enumerable.Repeat<int[]>([40, 40, 40], 15)];

    /// <summary>Two quick taps throw food away; else it takes three.</summary>
    public bool isFoodDoubleClickable
    {
        get => World.Preferences.GetInt(TapsKey, 1) == 1;
        set => World.Preferences.SetInt(TapsKey, value ? 1 : 0);
    }
}
