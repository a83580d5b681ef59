using Festoria.Engine;

namespace Festoria;

public enum ParticalName { CoinBlastPartical, GemBlastPartical }

/// <summary>Lets coins or gems burst out of an object.</summary>
public sealed class CoinPartical : Component
{
    public required Node gameObjectTransform { get; init; }
    public ParticalName particalName { get; init; }

    public void PlayPartical() => gameObjectTransform.Burst("Particals/" + particalName);
}
