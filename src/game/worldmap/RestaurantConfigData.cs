namespace Festoria;

/// <summary>All worlds in their order, as the table "Restaurant-Config-Data" has them.</summary>
public sealed class RestaurantConfigData
{
    public List<RestaurantConfigHolder> restaurantConfigsPerRegion { get; init; } = [];
}

/// <summary>A world: its restaurants, and how many levels each of them has.</summary>
public sealed class RestaurantConfigHolder
{
    /// <summary>What the names of its pictures begin with.</summary>
    public required string regionName { get; init; }
    public required string name { get; init; }
    public required int[] levelsPerRestaurant { get; init; }
    public required RestaurantConfig[] configs { get; init; }
    /// <summary>What stands and hangs in its rooms, but for restaurants that have a list of their own.</summary>
    public List<RoomThing> room { get; init; } = [];
    /// <summary>What is in the air above its map.</summary>
    public List<Airborne> air { get; init; } = [];

    /// <summary>
    /// The restaurant of a level, counted from 0. Levels count from 1 within the world; for a level that it doesn't have, the answer is the number of restaurants.
    /// </summary>
    public int RestaurantOf(int levelNo)
    {
        var restaurant = 0;
        for (var last = levelsPerRestaurant[0]; levelNo > last && ++restaurant < levelsPerRestaurant.Length;) last += levelsPerRestaurant[restaurant];
        return restaurant;
    }
}

/// <summary>A restaurant. Its kitchen, food, upgrades and recipes all stand in the one file that is called like it.</summary>
public sealed class RestaurantConfig
{
    public required string restaurantID { get; init; }
    /// <summary>What it serves, as the end of its id tells: breakfast, lunch or dinner. Its house is called like that.</summary>
    public string Meal => restaurantID[(restaurantID.LastIndexOf('-') + 1)..];
    /// <summary>What its guests sit on.</summary>
    public string chair { get; init; } = "room/chair";
    /// <summary>What stands and hangs in its room, where that is not the same as in the other rooms of its world.</summary>
    public List<RoomThing>? room { get; init; }
    /// <summary>Its name on the map.</summary>
    public string Name => char.ToUpperInvariant(Meal[0]) + Meal[1..];
}

/// <summary>A decoration: its upper left corner in the design picture, and how many degrees it sways.</summary>
public sealed record RoomThing(string sprite, float x, float y, float width, float strength = 1, float sways = 0);
