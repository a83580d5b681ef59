using Festoria.Engine;

namespace Festoria;

/// <summary>Takes its object away some seconds of game time after it was shown.</summary>
public sealed class DisableAfterTime(float waitTime) : Component
{
    private float i;

    protected override void Enabled() => i = 0;

    protected override void Step()
    {
        i += Clock.Delta;
        if (i >= waitTime) Node.IsActive = false;
    }
}
