using Festoria.Engine;

namespace Festoria;

public static class Views
{
    /// <summary>Builds a view of this path over a screen, and shows it.</summary>
    /// <returns>None when nothing has this path.</returns>
    public static BaseView? Open(this Node screen, string path)
    {
        var view = (BaseView?)screen.World!.Templates.Make(path, screen);
        view?.ShowView();
        return view;
    }

    /// <summary>Hangs a component in without showing it; it is made when it is first shown.</summary>
    public static T AddHidden<T>(this Node parent, T component) where T : Component
    {
        component.Node.IsActive = false;
        return parent.Add(component);
    }
}
