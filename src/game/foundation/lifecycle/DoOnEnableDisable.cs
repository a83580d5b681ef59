using Festoria.Engine;

namespace Festoria;

/// <summary>Calls an action when its object is switched on, and another when it is switched off.</summary>
public sealed class DoOnEnableDisable(Action? actionOnEnable = null, Action? actionOnDisable = null) : Component
{
    protected override void Enabled() => actionOnEnable?.Invoke();
    protected override void Disabled() => actionOnDisable?.Invoke();
}
