using Festoria.Engine;

namespace Festoria;

/// <summary>Says what would help to win the level. A booster that the player has can be taken along at once.</summary>
public sealed class HelpRow(Verdict verdict) : Component
{
    private const float Height = 114, Words = 400, Reach = 140;

    /// <summary>The booster that the player takes along into his next try.</summary>
    public BoosterType? Taken { get; private set; }

    protected override void Created() => Size = new(ResultRow.Width, Height);

    protected override void Enabled()
    {
        EventManager.onItemUpgrade += Load;
        Load();
    }

    protected override void Disabled() => EventManager.onItemUpgrade -= Load;

    /// <summary>Called again when the player has bought an upgrade: then something else helps.</summary>
    private void Load()
    {
        if (Taken != null) return;
        Node.Clear();
        var help = verdict.Help();
        var isBooster = help.Booster != null;
        Node.Add(Goods.Fitted(World, help.Picture, new(96, 96))).At = new(54 - Size.X / 2, 0);
        Node.Add(new Label(help.Text, isBooster ? TextStyles.Tag with { Colour = TextStyles.Accent.Colour } : TextStyles.Accent)
            { Width = isBooster ? Words - Reach : Words, Wraps = true, Align = Align.Left, Pivot = new(0, .5f), At = new(116 - Size.X / 2, 0) });
        if (help.Booster is not { } booster) return;
        TextButton? use = null;
        use = Node.Add(new TextButton("Use", "blue", new(Reach - 12, 72), () => Take(booster, use!)) { Name = "Use booster", At = new((Size.X - Reach) / 2, 0) });
    }

    private void Take(BoosterType booster, TextButton button)
    {
        SoundManager.instance?.PlayUpgradeSound();
        Taken = booster;
        Node.Add(new Picture("mark/tick", 72) { At = button.At }).Node.Squash(real: true);
        button.Node.Destroy();
    }
}
