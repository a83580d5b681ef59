using Festoria.Engine;

namespace Festoria;

public static class Views
{
    /// <summary>Hangs a component in without showing it; it is made when it is first shown.</summary>
    public static T AddHidden<T>(this Node parent, T component) where T : Component
    {
        component.Node.IsActive = false;
        return parent.Add(component);
    }
}
