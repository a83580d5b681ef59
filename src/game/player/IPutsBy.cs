using Festoria.Engine;

namespace Festoria;

/// <summary>What a won round has put by for the player.</summary>
/// <param name="Name">Where the player finds it.</param>
/// <param name="Meaning">Says what it is to whoever taps its sign.</param>
/// <param name="IsFull">There is no room for more.</param>
/// <param name="AreGems">What is put by are gems.</param>
public sealed record Saving(string Icon, Phrase Name, int Amount, Phrase Meaning, bool IsFull = false, bool AreGems = false);

/// <summary>
/// A manager or a feature of the hub that puts something by for the player with each round that he wins. The result of the round shows it. It has to register nowhere.
/// </summary>
public interface IPutsBy
{
    /// <summary>What the last one has added.</summary>
    Saving PutBy { get; }
}
