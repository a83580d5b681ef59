using Festoria.Engine;

namespace Festoria;

/// <summary>Fades its object with all that hangs in it.</summary>
public sealed class CanvasGroupAlphaAnimationWithCurve : FadeMotion
{
    private Group canvasGroup = null!;

    public (float Start, float End) startAndEndAlpha { get; init; } = (0, 1);
    public float onDisableAlphaValue { get; init; }

    protected override float RestTime => onDisableAlphaValue;

    protected override void Created() => canvasGroup = Node.Get<Group>()!;
    protected override void Show(float time) => canvasGroup.Strength = startAndEndAlpha.Start + (startAndEndAlpha.End - startAndEndAlpha.Start) * animationCurve.At(time);
}
