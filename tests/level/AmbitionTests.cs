namespace Festoria.Tests;

public sealed class AmbitionTests
{
    private const int Level = 7;

    [Fact]
    public void Who_earns_more_is_asked_for_more_and_each_loss_takes_a_little_of_it()
    {
        using var player = new Player(level: Level + 1).AtTheTitle();
        var table = LevelManager.instance.GetLevelConfig(Level, 0)! with { levelTarget = LevelTarget.COINS, targetValue = 100, isHard = false };
        Assert.Equal(100, Ambition.instance.Ask(table).targetValue);

        player.World.Preferences.SetFloat("Ambition", 1.5f);
        Deeds.Tell(Deed.LevelWon);
        var (usual, hard) = (Ambition.instance.Ask(table).targetValue, Ambition.instance.Ask(table with { isHard = true }).targetValue);
        Assert.All((int[])[usual, hard], static asked => Assert.InRange(asked, 120, 145)); // he can reach it
        Assert.Equal(100, Ambition.instance.Ask(table with { level = 3 }).targetValue);
        Assert.Equal(100, Ambition.instance.Ask(table with { levelTarget = LevelTarget.LIKES }).targetValue);
        var dishes = table with { levelTarget = LevelTarget.DISHES, targetValue = 9, orderDishes = [new(1, 0, 10)] };
        Assert.Equal(9, Ambition.instance.Ask(dishes).targetValue);
        Assert.InRange(Ambition.instance.Ask(dishes with { orderDishes = [new(1, 0, 14)] }).targetValue, 11, 13);

        Deeds.Tell(Deed.LevelLost);
        Assert.InRange(Ambition.instance.Ask(table).targetValue, 110, usual - 5); // his next try is no gift
        Deeds.Tell(Deed.LevelLost);
        Deeds.Tell(Deed.LevelLost);
        Assert.InRange(Ambition.instance.Ask(table).targetValue, 80, 95);
    }

    [Fact]
    public void Who_never_loses_is_asked_in_hard_rounds_for_all_that_he_can()
    {
        using var player = new Player(level: Level + 1).AtTheTitle();
        var table = LevelManager.instance.GetLevelConfig(Level, 0)! with { levelTarget = LevelTarget.COINS, targetValue = 100 };
        player.World.Preferences.SetFloat("Ambition", 1.5f);
        var (usual, hard) = (Asked(false), Asked(true));
        for (var i = 0; i < 30; i++) Deeds.Tell(Deed.LevelWon);
        Assert.Equal(usual, Asked(false));
        Assert.InRange(Asked(true), hard + 10, 160);
        var dishes = table with { levelTarget = LevelTarget.DISHES, customerWaitTime = 30 };
        Assert.InRange(Ambition.instance.Ask(dishes with { isHard = false }).customerWaitTime, 24, 27);
        Assert.InRange(Ambition.instance.Ask(dishes with { isHard = true }).customerWaitTime, 18, 22);
        Deeds.Tell(Deed.LevelLost);
        Deeds.Tell(Deed.LevelWon);
        Assert.Equal(hard, Asked(true));
        Assert.Equal(30, Ambition.instance.Ask(dishes with { isHard = false }).customerWaitTime);

        int Asked(bool isHard) => Ambition.instance.Ask(table with { isHard = isHard }).targetValue;
    }

    [Fact]
    public void No_table_asks_for_more_than_all_guests_pay_but_for_hard_rounds()
    {
        using var player = new Player(level: Level + 1).AtTheTitle();
        var table = LevelManager.instance.GetLevelConfig(Level, 0)! with { levelTarget = LevelTarget.COINS, targetValue = 200, isHard = false, orderDishes = [new(1, 0, 10)] };
        var price = KitchenFile.Read(player.World, "mexico-breakfast").PriceOf(table.orderDishes);
        Assert.InRange(price, 100, 195);
        Assert.Equal(price / 5 * 5, Ambition.instance.Ask(table).targetValue);
        Assert.Equal(200, Ambition.instance.Ask(table with { isHard = true }).targetValue);

        PlayerManager.instance.SetItemUpgradeIndex("bBeans", 2);
        Assert.Equal(price / 5 * 5, Ambition.instance.Ask(table).targetValue); // he has read it, and has paid for more coins
    }

    [Fact]
    public void Who_loses_again_and_again_is_asked_for_less_until_he_wins()
    {
        using var player = new Player(level: Level + 1).AtTheTitle();
        var table = LevelManager.instance.GetLevelConfig(Level, 0)! with { levelTarget = LevelTarget.LIKES, targetValue = 10, isHard = true };
        List<int> asked = [];
        for (var i = 0; i < 9; i++)
        {
            Deeds.Tell(Deed.LevelLost);
            asked.Add(Ambition.instance.Ask(table).targetValue);
        }
        Assert.Equal([10, 9, 8, 7, 7, 7, 7, 7, 7], asked);
        Deeds.Tell(Deed.LevelWon);
        Assert.Equal(10, Ambition.instance.Ask(table).targetValue);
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

    [Fact]
    public void A_target_falls_only_a_little_after_a_loss()
    {
        using var shift = new Shift(16, before: static () =>
        {
            LevelManager.instance.World.Preferences.SetFloat("Ambition", 1.5f);
            for (var i = 0; i < 40; i++) Deeds.Tell(Deed.LevelWon);
        });
        var (table, asked) = (LevelManager.instance.TableRow!, GamePlayManager.instance.levelConfig.targetValue);
        Assert.True(table.isHard && asked > table.targetValue * 1.1f);
        Deeds.Tell(Deed.LevelLost);
        Assert.InRange(Ambition.instance.Ask(table).targetValue, asked * .85f, asked * .95f);
    }
}
