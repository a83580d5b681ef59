using Festoria.Engine;

namespace Festoria;

/// <summary>Keeps the objects that outlive all scenes. A full restart destroys them and begins at the first scene.</summary>
public sealed class DontDestroyHandler : Component
{
    private static DontDestroyHandler? newest;
    public static DontDestroyHandler? Instance => newest.Alive();

    public required Node[] notToDestroyObjects { get; init; }

    protected override void Begin()
    {
        newest = this;
        foreach (var node in notToDestroyObjects) World.Scenes.Keep(node);
    }

    public void DestroyAll() { foreach (var node in notToDestroyObjects) node.Destroy(); }
}
