using Festoria.Engine;

namespace Festoria.Tests;

// The achievements.
public static partial class Tour
{
    /// <summary>The achievements of a beginner, of a player who has just reached some, and of one who knows many restaurants.</summary>
    private static void Achievements(Player player, Action<string, float> shoot)
    {
        OpenGoals(player, "Achievements");
        shoot("achievements", .6f);
        player.Tap("Close");
        player.Run(.4f);
        foreach (var (deed, amount) in ((Deed, int)[])[(Deed.GuestServed, 260), (Deed.LikeWon, 64), (Deed.ThreeCombo, 90), (Deed.FoodBinned, 4)]) Deeds.Tell(deed, amount);
        player.RunUntil(() => player.See("Achievement reached!"), 4, "banner");
        shoot("achievement-reached", 1);
        OpenGoals(player, "Achievements");
        shoot("achievements-reached", .9f);
        player.Tap("CLAIM");
        shoot("achievement-claimed", .35f);
        player.Tap("Mexico, Breakfast");
        shoot("achievements-of-a-restaurant", .6f);
        player.Tap("Mexico, Lunch");
        shoot("achievements-closed", .4f);
        player.Tap("Close");
        player.Run(.4f);
        var worlds = PlayerManager.instance.playerData.regionInfo!.regionProgresses;
        for (var world = 1; world < 9; world++) worlds.Add(new() { os = 1 });
        OpenGoals(player, "Achievements");
        player.Drag("restaurants", new(0, 300));
        player.Drag("list", new(0, 400));
        shoot("achievements-of-many", 1);
        player.Tap("Close");
        player.Run(.4f);
        worlds.RemoveRange(1, 8);
    }

    private static void OpenGoals(Player player, string page)
    {
        player.Tap("Goals");
        player.Run(.5f);
        if (player.CanTap(page)) player.Tap(page); // otherwise it is open already
    }
}
