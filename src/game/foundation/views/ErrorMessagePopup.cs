using Festoria.Engine;

namespace Festoria;

/// <summary>Tells the player about a problem in a plain sentence.</summary>
public sealed class ErrorMessagePopup : Popup
{
    private Label header = null!, text = null!;

    protected override void Build()
    {
        var board = Board(new(960, 560));
        header = board.Add(new Label("", TextStyles.Head with { Size = 50 }) { Width = 780, At = new(0, 166) });
        text = board.Add(new Label("", TextStyles.Body with { Size = 34 }) { Width = 760, Wraps = true, At = new(0, 36) });
        board.Add(Buttons.Wide("OK", "green", new(300, 124), OnClose, new(0, -168)));
    }

    public void DisplayText(string header, string content) => (this.header.Text, text.Text) = (header, content);

    public override void OnClose()
    {
        SoundManager.instance?.UITapSound();
        Node.Destroy();
    }
}
