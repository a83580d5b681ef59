using Festoria.Engine;

namespace Festoria;

/// <summary>The wheel in the hall of puzzles. One spin a day is free, more cost coins. Chance draws the prize before the wheel moves.</summary>
public sealed class PuzzleWheel(World world)
{
    /// <summary>Coins for a spin. What the wheel gives in coins is less on average in every kitchen, so that nobody lives on it.</summary>
    public const int Price = 150;
    private const string Prize = "wheel of the puzzles";
    private readonly DayMark lastFree = new(world, "PuzzleWheelDate");

    public FortuneWheelModel Model { get; private set; } = world.Tables.Read<FortuneWheelModel>("puzzles/Wheel");
    public bool IsFree => lastFree.IsDue;
    /// <summary>How long the next free spin takes to come.</summary>
    public TimeSpan UntilFree => lastFree.UntilTomorrow;

    /// <summary>Lets the prizes change places, so that no two visits see the same wheel.</summary>
    public FortuneWheelModel Mix()
    {
        ListOfItem[] prizes = [.. Model.wheelItems];
        world.Random.Shuffle(prizes);
        return Model = Model with { wheelItems = prizes };
    }

    /// <summary>Takes the price and draws a prize. From that frame on it belongs to the player.</summary>
    /// <param name="turn">Shows the sector that was drawn.</param>
    public void Spin(Action<int> turn)
    {
        if (!IsFree) Parlour.Sell(Price, () => turn(Draw()));
        else
        {
            lastFree.SetToToday();
            turn(Draw());
        }
    }

    private int Draw()
    {
        var sector = world.Random.Next(Model.wheelItems.Count);
        RewardManager.instance.Owe(Prize, new([Model.wheelItems[sector]]));
        return sector;
    }

    /// <summary>Hands out what was won.</summary>
    /// <param name="from">Where its picture flies from.</param>
    public static void Claim(ListOfItem prize, Node from)
    {
        RewardManager.instance.Settle(Prize);
        RewardManager.instance.Fly(prize.rewaredItem, from);
    }
}
