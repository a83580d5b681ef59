namespace Festoria.Engine;

/// <summary>The layers of a picture, from back to front.</summary>
public sealed class Layers(World world)
{
    public const string Default = "Default";

    private string[] names = [Default];

    /// <summary>Says which layers there are, lowest first.</summary>
    public void Define(params string[] fromBackToFront) => names = fromBackToFront;

    internal int Height(string name)
    {
        // quick, for most names are constants and so the very same strings
        for (var i = 0; i < names.Length; i++) if (ReferenceEquals(names[i], name)) return i;
        var height = Array.IndexOf(names, name);
        if (height < 0) world.LogOnce($"there is no layer called {name}");
        return Math.Max(height, 0);
    }
}
