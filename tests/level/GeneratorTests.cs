namespace Festoria.Tests;

/// <summary>Levels that are made up for the player's kitchen.</summary>
public sealed class GeneratorTests
{
    [Theory]
    [InlineData(1, false, 34, 7)]
    [InlineData(40, true, 20, 12)]
    public void A_better_kitchen_gets_busier(int level, bool isUpgraded, int patience, int dishes)
    {
        using var player = new Player().AtTheTitle();
        var kitchen = KitchenFile.Read(player.World, "mexico-breakfast");
        if (isUpgraded) foreach (var piece in kitchen.pieces) PlayerManager.instance.SetItemUpgradeIndex(piece.itemId, piece.upgradeCost.Length - 1);
        var row = new LevelConfig { constraintValue = 5 };
        new LevelGenerator(kitchen, level, new(1)).LoadDifficulty(row);
        Assert.Equal((patience, 5, dishes), ((int)row.customerWaitTime, row.orders.Count, row.orders.Sum(static order => order.orderItems.Length)));
        Assert.All(row.orders, static order => Assert.InRange(order.orderItems.Length, 1, OrderView.Most));
        Assert.All(row.orders.SelectMany(static order => order.orderItems), item => Assert.True(kitchen.OpensAt(kitchen.dishes[item.foodID], item.reciepeIndex) <= level));
    }
}
