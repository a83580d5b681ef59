namespace Festoria;

/// <summary>A manager or a feature of the hub whose progress goes with the player to his other devices. It has to register nowhere.</summary>
public interface ITravels
{
    /// <summary>What its part of the copied record is called.</summary>
    string Section { get; }
    /// <summary>The keys of the preferences that hold it. There the other device finds it when the game begins anew.</summary>
    IReadOnlyCollection<string> Keys { get; }
}
