using Festoria.Engine;

namespace Festoria;

/// <summary>Keeps the objects that outlive all scenes. A full restart destroys them and begins at the first scene.</summary>
public sealed class DontDestroyHandler : Manager<DontDestroyHandler>
{
    public static DontDestroyHandler Instance => instance;

    public required Node[] notToDestroyObjects { get; init; }

    protected override void Begin() { foreach (var node in notToDestroyObjects) World.Scenes.Keep(node); }

    public void DestroyAll() { foreach (var node in notToDestroyObjects) node.Destroy(); }
}
