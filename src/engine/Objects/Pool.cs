namespace Festoria.Engine;

/// <summary>Objects of templates that come and go often: one that was given back is handed out again.</summary>
public sealed class Pool(World world)
{
    private readonly Dictionary<string, List<Component>> waiting = [];

    /// <summary>Hangs an object of this template into a parent and switches it on.</summary>
    /// <returns>None when nothing has this path.</returns>
    public Component? Take(string path, Node parent)
    {
        Component? taken = null;
        if (waiting.TryGetValue(path, out var spare) && spare.Count > 0)
        {
            taken = spare[^1];
            spare.RemoveAt(spare.Count - 1);
            parent.Add(taken).Node.IsActive = true;
        }
        else taken = world.Templates.Make(path, parent);
        taken?.Node.LentAs = path;
        return taken;
    }

    /// <summary>Switches an object off until somebody needs one like it. What waits already, or came from elsewhere, is left alone.</summary>
    public void Return(Component item)
    {
        if (item.Node.LentAs is not { } path) return;
        (item.Node.LentAs, item.Node.IsActive) = (null, false);
        if (!waiting.TryGetValue(path, out var spare)) waiting[path] = spare = [];
        spare.Add(item);
    }

    /// <summary>What hung in a scene that is gone can't come back.</summary>
    internal void Tidy() { foreach (var spare in waiting.Values) spare.RemoveAll(static item => item.IsDestroyed); }
}
