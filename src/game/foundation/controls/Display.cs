using Festoria.Engine;

namespace Festoria;

/// <summary>A part of a screen that builds itself anew whenever the values have changed that it shows.</summary>
/// <typeparam name="T">All those values.</typeparam>
public abstract class Display<T> : Component where T : struct, IEquatable<T>
{
    private T shown;

    protected abstract T Now { get; }

    /// <summary>Makes the tree for what holds now. The old one is gone.</summary>
    protected abstract void Show();

    protected override void Created() => Renew();
    protected override void Step() { if (!shown.Equals(Now)) Renew(); }

    /// <summary>Builds it anew, also when the values are the same.</summary>
    protected void Renew()
    {
        shown = Now;
        Node.Clear();
        Show();
    }
}
