namespace Festoria;

/// <summary>Shows advertisements for which the player is rewarded.</summary>
public interface IAds
{
    bool IsReady { get; }
    /// <param name="then">Told whether it was watched to its end.</param>
    void Show(Action<bool> then);
}

/// <summary>Stands in for a service of advertisements and never has one to show.</summary>
public sealed class NoAds : IAds
{
    public bool IsReady => false;
    public void Show(Action<bool> then) => then(false);
}
