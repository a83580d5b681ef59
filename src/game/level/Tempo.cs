using Festoria.Engine;

namespace Festoria;

/// <summary>
/// How much of a hurry guests are in. As long as nobody comes close to leaving, the next ones are in more of a hurry; after a close call they are as before, and after a lost round patient again.
/// So each hand has somebody to hurry for, and nobody is stuck.
/// </summary>
public sealed class Tempo : Manager<Tempo>, ICountsDeeds
{
    private const string Key = "Tempo";
    /// <summary>What they wait at least, against what the table of the level says.</summary>
    private const float Least = .4f;
    /// <summary>How much patience the one may have left who has waited longest, how quickly the game comes near to that, and how far in one round.</summary>
    private const float CloseCall = .28f, Pull = .3f, Most = .15f;
    /// <summary>How much longer they wait after a lost round.</summary>
    private const float Relief = 1.5f;
    /// <summary>Among so few guests nobody can tell how quick he is.</summary>
    private const int Few = 3;
    private float? closest;

    /// <summary>How long guests wait, against what the table of the level says.</summary>
    public float Patience { get => World.Preferences.GetFloat(Key, missing: 1); private set => World.Preferences.SetFloat(Key, Math.Clamp(value, Least, 1)); }

    /// <summary>Forgets how quick the player is.</summary>
    public void Forget() => Patience = 1;

    /// <param name="patience">What a guest had left when he got a dish, from 1 to 0. Who leaves without it has none.</param>
    public void OnServed(float patience) { if (LevelManager.instance.occasion.Seats > Few) closest = MathF.Min(closest ?? 1, patience); }

    public void Count(Deed deed, int amount, string what)
    {
        if (deed == Deed.LevelWon && closest is { } left) Patience *= 1 - MathF.Min(Most, Pull * (left - CloseCall));
        else if (deed == Deed.LevelLost) Patience *= Relief;
        if (deed is Deed.LevelBegun or Deed.LevelWon) closest = null;
    }
}
