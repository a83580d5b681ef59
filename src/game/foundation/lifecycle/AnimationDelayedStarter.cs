using Festoria.Engine;

namespace Festoria;

/// <summary>Switches an animation on some seconds of game time after its own object, and off with it.</summary>
public sealed class AnimationDelayedStarter(Component currentAnimator, float delayBeforeStart) : Component
{
    protected override void Enabled() => Run(TobrinHelper.WaitForSomeNormalTime(delayBeforeStart, () => currentAnimator.IsEnabled = true));

    protected override void Disabled()
    {
        StopRoutines();
        currentAnimator.IsEnabled = false;
    }
}
