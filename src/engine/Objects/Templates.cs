namespace Festoria.Engine;

/// <summary>Objects that are made by name: each path stands for a way to build a fresh one.</summary>
public sealed class Templates(World world)
{
    private readonly Dictionary<string, Func<Component>> all = [];

    public void Define(string path, Func<Component> build) => all[path] = build;

    /// <summary>Builds an object and hangs it into a parent.</summary>
    /// <returns>The component that it is known by, or none when nothing has this path.</returns>
    public Component? Make(string path, Node parent)
    {
        if (all.TryGetValue(path, out var build)) return parent.Add(build());
        world.Log($"there is no template called {path}");
        return null;
    }
}
