namespace Festoria.Tests;

public sealed class AmbitionTests
{
    private const int Level = 7;

    [Fact]
    public void Who_earns_more_is_asked_for_more_until_he_loses()
    {
        using var player = new Player(level: Level + 1).AtTheTitle();
        var table = LevelManager.instance.GetLevelConfig(Level, 0)! with { levelTarget = LevelTarget.COINS, targetValue = 200, isHard = false };
        Assert.Equal(200, Ambition.instance.Ask(table).targetValue);

        player.World.Preferences.SetFloat("Ambition", 1.5f);
        var (usual, hard) = (Ambition.instance.Ask(table).targetValue, Ambition.instance.Ask(table with { isHard = true }).targetValue);
        Assert.InRange(usual, 220, 260);
        Assert.InRange(hard, usual + 5, 299); // he can reach it
        Assert.Equal(200, Ambition.instance.Ask(table with { level = 3 }).targetValue);
        Assert.Equal(200, Ambition.instance.Ask(table with { levelTarget = LevelTarget.LIKES }).targetValue);
        var dishes = table with { levelTarget = LevelTarget.DISHES, targetValue = 9, orderDishes = [new(1, 0, 10)] };
        Assert.Equal(9, Ambition.instance.Ask(dishes).targetValue);
        Assert.InRange(Ambition.instance.Ask(dishes with { orderDishes = [new(1, 0, 14)] }).targetValue, 11, 13);

        Deeds.Tell(Deed.LevelLost);
        Assert.Equal(200, Ambition.instance.Ask(table).targetValue);
    }

    /// <summary>The popup, the kitchen and the result name the same number.</summary>
    [Fact]
    public void A_quick_player_finds_his_target_everywhere()
    {
        using var player = new Player(level: Level + 1).AtTheHub();
        player.World.Preferences.SetFloat("Ambition", 1.6f);
        var (asked, table) = (LevelManager.instance.GetCurrentLevelData(Level)!.targetValue, LevelManager.instance.GetLevelConfig(Level, 0)!.targetValue);
        Assert.True(asked >= table);
        player.Tap("Next level");
        player.Run(1);
        Assert.True(player.See($"{asked}"));
    }
}
