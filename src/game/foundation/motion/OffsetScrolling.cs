using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Lets a tiled pattern drift without end.</summary>
/// <param name="x">Tiles a second.</param>
public sealed class OffsetScrolling(float x, float y) : Component
{
    private Pattern _img = null!;

    protected override void Created() => _img = Node.Get<Pattern>()!;
    protected override void Step() => _img.Shift += new Vector2(x, y) * Clock.Delta;
}
