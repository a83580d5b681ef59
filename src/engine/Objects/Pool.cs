namespace Festoria.Engine;

/// <summary>Objects of templates that come and go often: one that was given back is handed out again.</summary>
public sealed class Pool(World world)
{
    private readonly Dictionary<string, List<Component>> waiting = [];

    /// <summary>Hangs an object of this template into a parent and switches it on.</summary>
    /// <returns>None when nothing has this path.</returns>
    public Component? Take(string path, Node parent)
    {
        Tidy();
        Component? taken;
        if (waiting.TryGetValue(path, out var spare) && spare.Count > 0)
        {
            taken = spare[^1];
            spare.RemoveAt(spare.Count - 1);
            parent.Add(taken).Node.IsActive = true;
        }
        else taken = world.Templates.Make(path, parent);
        taken?.Node.Lent = (path, taken);
        return taken;
    }

    /// <summary>Switches an object off until somebody needs one like it; nothing moves it any more. What waits already, is destroyed or came from elsewhere is left alone.</summary>
    /// <param name="item">Any component of the object.</param>
    public void Return(Component item)
    {
        if (item.IsDestroyed || item.Node.Lent is not { } lent) return;
        (item.Node.Lent, item.Node.IsActive) = (null, false);
        world.Tweens.Stop(item.Node);
        if (!waiting.TryGetValue(lent.Path, out var spare)) waiting[lent.Path] = spare = [];
        spare.Add(lent.Item);
    }

    /// <summary>Forgets what was destroyed while it waited, with all that hangs on it.</summary>
    internal void Tidy() { foreach (var spare in waiting.Values) spare.RemoveAll(static item => item.IsDestroyed); }
}
