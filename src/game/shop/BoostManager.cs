using Festoria.Engine;

namespace Festoria;

/// <summary>Knows which boosters are on in the running level.</summary>
public sealed class BoostManager : Manager<BoostManager>
{
    /// <summary>Nothing takes time on the stove.</summary>
    public bool isInstantCook { get; set; }
    /// <summary>Dishes and combos pay double.</summary>
    public bool isPriceDoubler { get; set; }
    public bool isBurnProof { get; set; }
    /// <summary>Whatever is ready serves itself.</summary>
    public bool isAutoServe { get; set; }
}
