using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>A view on a board over the darkened screen.</summary>
public abstract class Popup : BaseView
{
    private static readonly Colour Shade = (Colour)"#2a0d18" * .7f;
    private Picture dim = null!;
    private Node? board;
    private Tween? growth, fade;

    /// <summary>Called by the close button and the back key.</summary>
    public virtual void OnClose()
    {
        SoundManager.instance?.UITapSound();
        HideView();
    }

    public override void OnBack() => OnClose();

    /// <summary>Darkens what lies behind and makes the panel that everything else stands on.</summary>
    /// <param name="center">Where its middle lies, from the middle of the screen.</param>
    protected Node Board(Vector2 size, string? title = null, Vector2 center = default)
    {
        dim = Node.Add(new Picture("fx/dim") { Name = "dim", Size = new(8000, 8000), Tint = Shade, Touchable = true });
        board = Node.Add(new Picture("panel/main") { Name = "board", Size = size, At = center, Touchable = true }).Node;
        if (title != null) Plaque(board, title, size);
        return board;
    }

    private static void Plaque(Node board, string title, Vector2 size)
    {
        var plaque = board.Add(new Picture("panel/plaque") { Size = new(MathF.Min(size.X * .84f, 720), 142), At = new(0, size.Y / 2 - 31) });
        plaque.Node.Add(new Label(title, TextStyles.Title) { Width = plaque.Size.X - 220, At = new(0, 10) });
    }

    /// <summary>The red button at the board's upper right corner.</summary>
    protected void CloseButton()
    {
        var at = board!.Size / 2 - new Vector2(26, 18);
        board.Add(Buttons.Round("Close", "red", "glyph/close", 104, OnClose, at));
    }

    protected override void Enabled()
    {
        base.Enabled();
        if (board == null) return;
        growth?.Stop();
        fade?.Stop();
        growth = World.Tweens.Play(board, .28f, t => board.Scale = new(.7f + .3f * t), Curve.OutBack, real: true);
        fade = World.Tweens.Play(Node, .14f, t => (Canvas.Strength, dim.Tint) = (.3f + .7f * t, Shade * t), Curve.Out, real: true);
    }
}
