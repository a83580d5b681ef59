namespace Festoria;

/// <summary>A manager, or a feature of the hub, that sells something for money. It has to register nowhere: what was paid for comes to it, also at a later start of the game.</summary>
public interface ISeller
{
    bool Sells(string product);

    /// <summary>Gives the player what he has paid for, in the save that takes the price.</summary>
    /// <param name="product">None for a gift.</param>
    void HandOver(string? product);
}
