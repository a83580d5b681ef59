using Festoria.Engine;

namespace Festoria;

/// <summary>Tells others when its object comes and goes.</summary>
public sealed class DoOnEnableDisable(Action? actionOnEnable = null, Action? actionOnDisable = null) : Component
{
    protected override void Enabled() => actionOnEnable?.Invoke();
    protected override void Disabled() => actionOnDisable?.Invoke();
}
