namespace Festoria.Tests;

public sealed class PopupSoundTests
{
    [Fact]
    public void A_popup_is_heard_when_it_opens_and_when_it_closes()
    {
        var speaker = new TestSpeaker();
        using var player = new Player(speaker: speaker).AtTheTitle();
        player.Tap("Settings");
        Assert.Equal(["UiTap", "PopupOpen"], speaker.Played.TakeLast(2).Select(v => v.Name));
        player.Run(.5f);
        player.Tap("Close");
        Assert.Equal(["UiTap", "PopupClose", "UpgradeButtonClick"], speaker.Played.TakeLast(3).Select(v => v.Name));
    }
}
