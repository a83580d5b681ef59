using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>A view on a board over the darkened screen.</summary>
public abstract class Popup : BaseView
{
    /// <summary>The panel that everything else stands on.</summary>
    protected Node board { get; private set; } = null!;

    /// <summary>Called by the close button and the back key.</summary>
    public virtual void OnClose()
    {
        SoundManager.instance?.UITapSound();
        HideView();
    }

    public override void OnBack() => OnClose();

    /// <summary>Darkens what lies behind and makes the panel, which springs open whenever the popup is shown.</summary>
    /// <param name="center">Where its middle lies, from the middle of the screen.</param>
    protected Node Board(Vector2 size, string? title = null, Vector2 center = default)
    {
        var dim = Node.Add(new Picture("fx/dim") { Name = "dim", Size = new(8000, 8000), Tint = default, Touchable = true, Order = -10 });
        board = Node.Add(new Picture("panel/main") { Name = "board", Size = size, At = center, Touchable = true }).Node;
        if (title != null) board.Add(Panels.Plaque(title, MathF.Min(size.X * .84f, 720)).Node).At = new(0, size.Y / 2 - 31);
        Node.Attach(new PopUpInOutAnimation { popUpObject = board, backgroundBlackImage = dim });
        return board;
    }

    /// <summary>The red button at the board's upper right corner.</summary>
    protected void CloseButton()
    {
        var close = board.Add(Buttons.Round("Close", "red", "glyph/close", 104, OnClose, board.Size / 2 - new Vector2(26, 18)));
        close.Node.Attach(new CloseButtonPressedColorChange());
    }
}
