using Festoria.Engine;

namespace Festoria;

/// <summary>Asks before the game is left.</summary>
public sealed class ApplicatioQuitPopUp : Popup
{
    public ApplicatioQuitPopUp() => shouldCloseOnBack = false; // the title itself takes the question back

    protected override void Build()
    {
        var board = Board(new(860, 500), "Leaving already?");
        board.Add(new Label("Your guests will miss you!", TextStyles.Body with { Size = 34 }) { Width = 700, At = new(0, 46) });
        board.Add(Buttons.Wide("Stay", "green", new(320, 124), OnNo, new(-176, -116)));
        board.Add(Buttons.Wide("Quit", "blue", new(320, 124), OnYes, new(176, -116)));
    }

    public void OnYes()
    {
        SoundManager.instance?.UITapSound();
        World.Host.Quit();
    }

    public void OnNo() => OnClose();
}
