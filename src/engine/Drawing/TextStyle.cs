namespace Festoria.Engine;

/// <summary>How a text looks.</summary>
/// <param name="Font">File name of the font. Further names, separated by blanks, are the fonts to take missing letters from.</param>
/// <param name="Size">Height of the em square in pixels.</param>
/// <param name="Outline">Width of the outline around the letters.</param>
/// <param name="Drop">How much lower the outline is drawn a second time, as a shadow.</param>
/// <param name="InCapitals">The text is written like any other, and shown in capitals.</param>
public sealed record TextStyle(string Font, float Size, Colour Colour, Colour Edge = default, int Outline = 0, int Drop = 0, bool InCapitals = false);

public enum Align { Left, Middle, Right }
