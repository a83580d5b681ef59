using Festoria.Engine;

namespace Festoria;

/// <summary>Covers the whole window, whatever its shape. It has no colour at first, and no tap gets through.</summary>
public sealed class Veil : Picture
{
    public Veil() : base("fx/dim")
    {
        Size = new(8000);
        Tint = default;
        Touchable = true;
    }
}
