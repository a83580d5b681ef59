namespace Festoria.Engine;

/// <summary>
/// What the game remembers from one run to the next, by key: whole numbers, floats and texts. A value that was stored as another kind reads as missing.
/// Changes are written aside, about once a second; for what must not wait there is <see cref="Hurry"/>.
/// </summary>
public sealed class Preferences
{
    private const float Pause = 1; // seconds between two saves

    private sealed class Content
    {
        public Dictionary<string, int> Numbers = [];
        public Dictionary<string, float> Floats = [];
        public Dictionary<string, string> Texts = [];
    }

    private readonly World world;
    private readonly SaveFile file;
    private readonly Dictionary<string, object> values = [];
    private long changes, taken;
    private long saved; // the newest change that is on the disk; belongs to whoever holds the file
    private double due;
    private bool busy, failing;

    internal Preferences(World world)
    {
        (this.world, file) = (world, new(world.Host, "preferences.json"));
        if (file.Load<Content>() is not { } content) return;
        foreach (var (key, value) in content.Numbers) values[key] = value;
        foreach (var (key, value) in content.Floats) values[key] = value;
        foreach (var (key, value) in content.Texts) values[key] = value;
    }

    /// <summary>Sentences that the player should read when there is a calm moment, about saves that were lost or can't be written. Whoever shows one takes it out.</summary>
    public Queue<string> Notices => file.Notices;

    /// <summary>Raised before anything is saved, for those who write what they keep only then.</summary>
    public event Action? Saving;

    public bool Has(string key) => values.ContainsKey(key);
    public int GetInt(string key, int missing = 0) => Get(key, missing);
    public float GetFloat(string key, float missing = 0) => Get(key, missing);
    public string GetText(string key, string missing = "") => Get(key, missing);

    public void SetInt(string key, int value) => Set(key, value);
    public void SetFloat(string key, float value) => Set(key, value);
    public void SetText(string key, string value) => Set(key, value);

    public void Delete(string key) { if (values.Remove(key)) changes++; }

    public void DeleteAll()
    {
        values.Clear();
        changes++;
    }

    /// <summary>Every change up to now is on the disk.</summary>
    public bool IsSafe => Interlocked.Read(ref saved) == changes;

    /// <summary>Begins to save at the end of this frame, and keeps nobody waiting. For purchases and gifts.</summary>
    public void Hurry() => due = 0;

    /// <summary>Returns when all changes are safe on the disk. For a window that closes or loses its place in front.</summary>
    /// <returns>Whether they are.</returns>
    public bool SaveNow()
    {
        Saving?.Invoke();
        Exception? problem = null;
        taken = changes;
        try { Save(values, changes); }
        catch (Exception caught) { problem = caught; }
        Report(problem);
        return problem == null;
    }

    /// <summary>At the end of a frame.</summary>
    internal void Step()
    {
        Saving?.Invoke();
        if (changes != taken && !busy && world.Clock.RealNow >= due) SaveAside(changes);
    }

    /// <summary>Hands a copy to somebody who has time to write it. The values themselves never change, so the copy is a cheap one.</summary>
    private void SaveAside(long change)
    {
        (taken, busy, due) = (change, true, world.Clock.RealNow + Pause);
        var copy = new Dictionary<string, object>(values);
        world.Jobs.Run(() => Save(copy, change), (_, problem) =>
        {
            busy = false;
            Report(problem);
        });
    }

    private T Get<T>(string key, T missing) => values.TryGetValue(key, out var value) && value is T found ? found : missing;

    private void Set(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        changes++;
    }

    /// <summary>One at a time, and never an older state over a newer one: a save in a hurry may overtake one that waits for its turn.</summary>
    /// <returns>Whether there was something to write.</returns>
    private bool Save(Dictionary<string, object> values, long change)
    {
        lock (file)
        {
            if (change <= saved) return false;
            file.Save(new Content { Numbers = Of<int>(values), Floats = Of<float>(values), Texts = Of<string>(values) });
            Interlocked.Exchange(ref saved, change);
            return true;
        }
    }

    private static Dictionary<string, T> Of<T>(Dictionary<string, object> values) => values.Where(v => v.Value is T).ToDictionary(v => v.Key, v => (T)v.Value);

    private void Report(Exception? problem)
    {
        if (problem != null) taken = -1; // try again when the next save is due
        if (problem != null && !failing)
        {
            world.Log($"the player's progress can't be saved: {problem.Message}");
            Notices.Enqueue("Your progress can't be saved right now: the disk may be full.");
        }
        failing = problem != null;
    }
}
