namespace Festoria.Engine;

/// <summary>A scene that is on its way.</summary>
public sealed class SceneLoad
{
    internal SceneLoad(Node scene, Action<Node> build) => (Scene, Build) = (scene, build);

    internal Node Scene { get; }
    internal Action<Node> Build { get; }
    internal bool HasArt { get; set; }
    internal int FramesShown { get; set; }
    /// <summary>The new scene is there and has been seen, or another load took the place of this one.</summary>
    public bool IsDone { get; internal set; }
}

/// <summary>The scenes of the game by name. One is there at a time; it is built afresh whenever it is loaded.</summary>
public sealed class Scenes(World world)
{
    private sealed record Plan(Action<Node> Build, Func<string[]> Art);

    private readonly Dictionary<string, Plan> plans = [];
    private readonly Node kept = world.Root.Add(new Node("kept"));
    private SceneLoad? next, arriving;

    /// <summary>The scene that is there, or none before the first.</summary>
    public Node? Current { get; private set; }

    /// <param name="art">The sheets and pictures that the scene shows. They are read before it appears and dropped after it.</param>
    public void Define(string name, Action<Node> build, params string[] art) => plans[name] = new(build, () => art);

    /// <param name="art">Asked whenever the scene is loaded, for one that looks different each time.</param>
    /// <inheritdoc cref="Define(string, Action{Node}, string[])"/>
    public void Define(string name, Action<Node> build, Func<string[]> art) => plans[name] = new(build, art);

    /// <summary>Changes the scene. The art is read aside while the old scene goes on; the change itself happens at the end of a frame, and sets the game's speed to 1. A later call takes the place of one that is still on its way.</summary>
    /// <returns>The load, or none when there is no such scene.</returns>
    public SceneLoad? Load(string name)
    {
        if (!plans.TryGetValue(name, out var plan)) { world.Log($"there is no scene called {name}"); return null; }
        GiveUp(next);
        var load = next = new SceneLoad(new(name) { IsActive = false }, plan.Build);
        world.Art.Borrow(load.Scene, plan.Art(), () => load.HasArt = true);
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
        try { load.Build(Current); }
        catch (Exception problem) { world.Log($"the scene {Current.Name} could not be built: {problem}"); }
        Current.IsActive = true;
        world.Art.Tidy();
        world.Pool.Tidy();
        if (arriving != null) Settle(arriving);
        arriving = load;
    }

    /// <summary>Whoever waits for a load that was replaced need not wait for ever.</summary>
    private static void GiveUp(SceneLoad? load)
    {
        load?.Scene.DestroyNow();
        load?.IsDone = true;
    }

    /// <summary>By now the painter has taken the scene's pages. Reading them left a lot of memory behind, which goes while nobody minds a pause.</summary>
    private void Settle(SceneLoad load)
    {
        if (world.Canvas != null) GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        load.IsDone = true;
        arriving = null;
    }
}
