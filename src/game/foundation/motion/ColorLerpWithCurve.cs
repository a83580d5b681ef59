using Festoria.Engine;

namespace Festoria;

/// <summary>Takes the colour of its object's picture through a gradient.</summary>
public sealed class ColorLerpWithCurve : FadeMotion
{
    private Visual picture = null!;

    public required Gradient colors { get; init; }
    public float onDisableColorPosition { get; init; }

    protected override float RestTime => onDisableColorPosition;

    protected override void Created() => picture = Node.Get<Visual>()!;
    protected override void Show(float time) => picture.Tint = colors.At(animationCurve.At(time));
}
