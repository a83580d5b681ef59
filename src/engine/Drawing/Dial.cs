using System.Numerics;

namespace Festoria.Engine;

/// <summary>A round picture that fills clockwise, beginning at the top.</summary>
public sealed class Dial(string sprite, float width = 0) : Picture(sprite, width)
{
    private const int Sectors = 8;

    private protected override void DrawWhole(DrawList list, Sprite art, Colour tint)
    {
        var (middle, texel) = (new Vector2(art.W, art.H) / 2, new Vector2(1f / art.Page.Width, 1f / art.Page.Height));
        var (scale, from) = (Size / new Vector2(art.FullW, art.FullH), new Vector2(art.X, art.Y));
        var corner = -Size * Pivot + new Vector2(art.OffsetX, art.FullH - art.OffsetY - art.H) * scale;
        Vertex Corner(Vector2 pixel) => new() { At = corner + new Vector2(pixel.X, art.H - pixel.Y) * scale, Texture = (from + pixel) * texel, Colour = tint };
        Vertex Edge(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            return Corner(middle + new Vector2(sin, -cos) * middle / MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
        }
        for (var i = 0; i < Fill * Sectors; i++)
        {
            var end = Edge(MathF.Min(Fill, (i + 1f) / Sectors));
            list.Add(art.Page, Node.Matrix, [Corner(middle), Edge((float)i / Sectors), end, end]);
        }
    }
}
