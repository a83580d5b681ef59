using System.Runtime.InteropServices;

namespace Festoria;

public static class PluginExtension
{
    /// <summary>Shuffles a list. Generators of the same seed give the same order.</summary>
    public static void Shuffle<T>(this List<T> list, Random random) => random.Shuffle(CollectionsMarshal.AsSpan(list));
}
