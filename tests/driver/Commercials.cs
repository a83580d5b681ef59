namespace Festoria.Tests;

/// <summary>A service that always has an advertisement. The player watches each one to its end, which takes no time.</summary>
public sealed class Commercials : IAds
{
    public bool IsReady => true;
    public void Show(Action<bool> then) => then(true);
}
