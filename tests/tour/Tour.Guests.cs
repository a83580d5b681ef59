using Festoria.Engine;

namespace Festoria.Tests;

// The guest collection.
public static partial class Tour
{
    /// <summary>Takes screenshots of the collection only.</summary>
    public static void TakeGuests(string folder) => TakeParts(folder, Collection);

    private static void Collection(Player player, Action<string, float> shoot)
    {
        PlayerManager.instance.CustomerToken = 13;
        player.Run(.5f);
        player.Enter("Guests");
        shoot("guests", 1);
        player.Tap("Preview");
        shoot("guest-cheers", .4f);
        player.Run(2);
        player.Tap("Preview");
        shoot("guest-walks", .5f);
        player.Run(2);
        player.Tap("Baker");
        player.Run(.5f);
        player.Tap("Invite");
        shoot("guest-invited", 1.1f);
        player.Run(1);
        player.Drag("list", new(0, 500));
        player.Run(1);
        player.Tap("Twins");
        shoot("guests-twins", 1);
        player.Tap("Trial");
        shoot("guest-wants-to-try", .8f);
        player.Press(Key.Escape);
        player.Run(.4f);
        player.GoHome();
        player.Run(.4f);
    }
}
