namespace Festoria.Engine;

/// <summary>A scene that is on its way.</summary>
public sealed class SceneLoad
{
    internal SceneLoad(Node scene, Action<Node> build) => (Scene, Build) = (scene, build);

    internal Node Scene { get; }
    internal Action<Node> Build { get; }
    internal bool HasArt { get; set; }
    internal int FramesShown { get; set; }
    /// <summary>The new scene is there and has been seen.</summary>
    public bool IsDone { get; internal set; }
}

/// <summary>The scenes of the game by name. One is there at a time; it is built afresh whenever it is loaded.</summary>
public sealed class Scenes(World world)
{
    private sealed record Plan(Action<Node> Build, string[] Art);

    private readonly OrderedDictionary<string, Plan> plans = [];
    private readonly Node kept = world.Root.Add(new Node("kept"));
    private SceneLoad? next, arriving;

    /// <summary>The scene that is there, or none before the first.</summary>
    public Node? Current { get; private set; }
    /// <summary>The place of the current scene among all, in the order of their definition.</summary>
    public int Index => Current == null ? -1 : plans.IndexOf(Current.Name);

    /// <param name="art">The sheets and pictures that the scene shows. They are read before it appears and dropped after it.</param>
    public void Define(string name, Action<Node> build, params string[] art) => plans[name] = new(build, art);

    /// <summary>Changes the scene. The art is read aside while the old scene goes on; the change itself happens at the end of a frame, and sets the game's speed to 1. A later call takes the place of one that is still on its way.</summary>
    /// <returns>The load, or none when there is no such scene.</returns>
    public SceneLoad? Load(string name)
    {
        if (!plans.TryGetValue(name, out var plan)) { world.Log($"there is no scene called {name}"); return null; }
        next?.Scene.DestroyNow();
        var load = next = new SceneLoad(new(name) { IsActive = false }, plan.Build);
        world.Art.Borrow(load.Scene, plan.Art, () => load.HasArt = true);
        return load;
    }

    /// <summary>Lets an object of the scene outlive it.</summary>
    public void Keep(Node node) => kept.Add(node);

    internal void Change()
    {
        if (arriving != null && ++arriving.FramesShown == 2) Settle(arriving);
        if (next is not { HasArt: true } load) return;
        next = null;
        Current?.DestroyNow();
        world.Clear();
        world.Clock.Speed = 1;
        Current = world.Root.Add(load.Scene);
        load.Build(Current);
        Current.IsActive = true;
        world.Art.Tidy();
        if (arriving != null) Settle(arriving);
        arriving = load;
    }

    /// <summary>By now the painter has taken the scene's pages. Reading them left a lot of memory behind, which goes while nobody minds a pause.</summary>
    private void Settle(SceneLoad load)
    {
        if (world.Canvas != null) GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        load.IsDone = true;
        arriving = null;
    }
}
