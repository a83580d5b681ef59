using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Settings of music and sound.</summary>
public sealed class SettingView : Popup
{
    /// <summary>The button that opens the settings over a screen.</summary>
    public static Button Gear(BaseView screen, Vector2 at) => Buttons.Round("Settings", "blue", "glyph/gear", 104, () =>
    {
        SoundManager.instance?.UITapSound();
        screen.World.Templates.Make(Constants.settingViewPath, screen.Node);
    }, at);

    protected override void Build()
    {
        var board = Board(new(860, 560), "Settings");
        var rows = board.Add(new Grid(columns: 1, gap: 14) { At = new(0, -8) }).Node;
        rows.Add(Setting("Music", "icon/music", SoundManager.instance.IsMusicOn, OnMusicToggle));
        rows.Add(Setting("Sound", "icon/sound", SoundManager.instance.IsSoundOn, OnSoundToggle));
        board.Add(new Label("v" + World.Host.Version, TextStyles.Note with { Size = 24 }) { At = new(0, -186) });
        CloseButton();
    }

    public void OnMusicToggle()
    {
        var sound = SoundManager.instance;
        sound.PlayUpgradeSound();
        sound.IsMusicOn = !sound.IsMusicOn;
        sound.SetMusic();
        if (World.Scenes.Current?.Name == Constants.LEVELSCENE) sound.PlayLevelScreenMusic(); // the title keeps its own tune
    }

    public void OnSoundToggle()
    {
        var sound = SoundManager.instance;
        sound.IsSoundOn = !sound.IsSoundOn;
        sound.SetSound();
        sound.PlayUpgradeSound();
    }

    public override void HideView()
    {
        base.HideView();
        Node.Destroy();
    }

    private static Node Setting(string name, string icon, bool isOn, Action switched)
    {
        var row = new Picture("panel/board") { Name = name, Size = new(740, 120), Zoom = .8f, Touchable = true }.Node;
        row.Add(new Picture(icon, 76) { At = new(-302, 6) });
        row.Add(new Label(name, TextStyles.Head) { Pivot = new(0, .5f), At = new(-232, 6) });
        row.Attach(new Switch(isOn, switched, at: new(270, 5)));
        return row;
    }
}
