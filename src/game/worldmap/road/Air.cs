using System.Numerics;
using Festoria.Engine;
using static Festoria.Design;

namespace Festoria;

/// <summary>Something that is in the air of a world or of a season.</summary>
/// <param name="what">A picture "air/...": birds and butterflies fly, all others fall.</param>
/// <param name="colours">Each of them has one.</param>
public sealed record Airborne(string what, string[] colours);

/// <summary>The air above the land of the hub: birds pass by, petals or snow come down. While a season is on, it has the map to itself.</summary>
public sealed class Air : Component
{
    private const float Wide = 2500; // more than any window
    private const int Back = -5; // behind all that is on the map

    protected override void Created() { foreach (var thing in GameEventsController.Held?.air ?? RestaurantManager.instance.holder.air) Node.Add(Make(thing)).Order = Back; }

    private static Particles Make(Airborne thing)
    {
        Colour[] colours = [.. thing.colours.Select(static colour => (Colour)colour)];
        return thing.what switch
        {
            "bird" => new(Flock with { Tints = colours }) { At = Place(-240, 360), Head = 34 },
            "butterfly" => new(Butterflies with { Tints = colours }) { At = Place(960, 690), Head = 14 },
            _ => new(Fall with { Sprites = ["air/" + thing.what], Tints = colours }) { At = Place(1060, 130), Head = 15 },
        };
    }

    private static readonly Gradient Seen = new((0, default), (.08f, Colour.White), (.9f, Colour.White), (1, default));

    private static Spray Flock => new("air/bird")
        { Rate = .2f, Life = 34, Size = (40, 70), Area = new(200, 260), Direction = (-2, 3), Speed = (62, 84), Flip = (.7f, 1.1f), Fade = Seen };

    private static Spray Butterflies => new("air/butterfly")
        { Rate = .7f, Life = (9, 14), Size = (44, 64), Area = new(Wide, 420), Direction = (-35, 45), Speed = (24, 46), Angle = (-20, 35), Turn = (-6, 6), Flip = (1.6f, 2.4f), Fade = Seen };

    private static Spray Fall => new()
        { Rate = 4, Life = (9, 11), Size = (16, 34), Area = new(Wide, 60), Direction = (240, 264), Speed = (54, 72), Angle = (0, 360), Turn = (-50, 50), Flip = (.1f, .35f), Fade = Seen };
}
