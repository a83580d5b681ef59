using Festoria.Engine;

namespace Festoria;

/// <summary>A scripted lesson. Its identifier is also the key under which it counts as learnt.</summary>
public sealed record Tutorial(string tutorial);

/// <summary>Runs at most one lesson. While one runs, popups wait.</summary>
public sealed class TutorialManager : Manager<TutorialManager>
{
    public static bool IsTeaching => instance is { hasTutorial: true };

    public bool hasTutorial { get; set; }
    public Tutorial? currentTutorial { get; set; }
}
