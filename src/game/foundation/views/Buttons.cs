using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>The buttons of the interface. Each is named by its English term.</summary>
public static class Buttons
{
    /// <summary>A wide button with a word on it.</summary>
    /// <param name="colour">green for the main step, blue for a side step, orange for offers.</param>
    public static Button Wide(string text, string colour, Vector2 size, Action tapped, Vector2 at = default)
    {
        var zoom = size.Y / 124;
        var button = new Button("button/" + colour, tapped) { Name = text, Size = size, At = at };
        button.Node.Add(new Label(text, TextStyles.OnButton(colour) with { Size = MathF.Round(46 * zoom) }) { Width = size.X - 60 * zoom, At = new(0, 8 * zoom) });
        return button;
    }

    /// <summary>A round button with a sign on it.</summary>
    public static Button Round(string name, string colour, string glyph, float width, Action tapped, Vector2 at = default)
    {
        var button = new Button("round/" + colour, tapped, width) { Name = name, At = at };
        button.Node.Add(new Picture(glyph, width * .58f) { At = new(0, width * .03f) });
        return button;
    }
}
