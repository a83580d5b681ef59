using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Enlarges a background in windows that are nearly square, or higher than wide, until it reaches from their upper edge to the lower one.
/// Otherwise the strip at its foot would be repeated many times. Only for scenery on which nothing has a fixed place: it loses something at its sides.
/// </summary>
public sealed class BackgroundScaleIpad : Component
{
    /// <summary>Windows up to this width for their height count as nearly square.</summary>
    private const float Squarish = 1.5f;

    protected override void Created() => SetupCamera();
    protected override void Step() => SetupCamera();

    private void SetupCamera()
    {
        var window = DrawList.Design + 2 * World.Beyond;
        Scale = window.X <= Squarish * window.Y ? window.Y / DrawList.Design.Y : 1;
    }
}
