using Festoria.Engine;

namespace Festoria;

/// <summary>On the title, when there is a server: lets the player sign in, or shows who is.</summary>
/// <param name="screen">What the popup opens over.</param>
public sealed class AccountDoor(Node screen) : Display<(bool IsOpen, bool IsSignedIn)>
{
    /// <summary>There when the player has just been brought to where he stopped on another device.</summary>
    public const string ArrivedKey = "ArrivedFromElsewhere";

    protected override (bool IsOpen, bool IsSignedIn) Now => (Platform.instance.IsClubOpen, Google_login.instance.IsSignedIn);

    protected override void Show()
    {
        if (Now is (true, true)) World.Art.Borrow(Node, ["ui-social"], () => Node.Add(new AvtarController("My account", Open)));
        else if (Now.IsOpen) Node.Add(new TextButton("Sign in", "blue", new(260, 92), Open));
    }

    protected override void Begin() { if (World.Preferences.Has(ArrivedKey)) Run(Greet()); }

    private IEnumerator<Wait> Greet()
    {
        yield return Wait.Until(static () => LoadingView.instanceOrNull is not { IsRunning: true });
        World.Preferences.Delete(ArrivedKey);
        Tip.Over(Node, "You carry on where your other device stopped!");
        SoundManager.instance?.PlayItemConfirmed();
    }

    private void Open()
    {
        SoundManager.instance?.UITapSound();
        screen.Open(new SecondDevice());
    }
}
