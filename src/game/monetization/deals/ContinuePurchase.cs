using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Sells a way on in a level that is all but lost, with more than that: boosters and gems, which are the player's at once, and free lives, which begin when he comes to the map.
/// When the game ends in between, he has them all the same.
/// </summary>
public sealed class ContinuePurchase : Manager<ContinuePurchase>, ISeller
{
    /// <summary>Under this name the free lives are owed.</summary>
    public const string ForTheMap = "free lives after the level";

    public bool Sells(string product) => Pack.Regular(product) is Constants.IAP_KEY_CUSTOMERS or Constants.IAP_KEY_TIME;

    public void HandOver(string? product)
    {
        var lines = IAPManager.instance.Find(product!)!.content.ToLookup(static thing => thing.rewaredItem == Items.TIMER);
        RewardManager.instance.Owe(ForTheMap, new([.. lines[true]]));
        RewardManager.instance.SetDataGiftBoxCompleteRewards(new([.. lines[false]]));
    }
}
