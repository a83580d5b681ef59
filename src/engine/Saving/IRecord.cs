namespace Festoria.Engine;

/// <summary>A record that changes while the game runs, and that <see cref="Preferences"/> stores as a text.</summary>
public interface IRecord
{
    /// <summary>A copy that later changes of the record don't touch. It is turned into text beside the game.</summary>
    IRecord Copy();
}
