using Festoria.Engine;

namespace Festoria;

/// <summary>How near the player came to what the level asks for.</summary>
public sealed class TargetBar : Component
{
    private const float Sign = 96, Gap = 16;
    private readonly Bar bar;

    public TargetBar(float width)
    {
        var level = GamePlayManager.instance;
        var length = width - Sign - Gap;
        bar = Node.Add(new Bar(new(length, 54)) { At = new((Sign + Gap) / 2, 0) });
        Node.Add(new Label($"{level.Progress} / {level.levelConfig.targetValue}", TextStyles.Number) { At = new((Sign + Gap) / 2, 2) });
        Node.Add(new Picture(GameView.TargetSprites[(int)level.levelTarget], Sign) { At = new((Sign - width) / 2, 0) });
    }

    protected override void Begin() => bar.SlideTo((float)GamePlayManager.instance.Progress / GamePlayManager.instance.levelConfig.targetValue);
}

/// <summary>The rule that the level has, crossed out when it was broken.</summary>
public sealed class RuleSign : Component
{
    public RuleSign(bool isBroken)
    {
        var (rule, row) = ((int)GamePlayManager.instance.specialConstraint, Node.Add(new Row(18)).Node);
        var sign = row.Add(new Picture(GameView.RuleSprites[rule], 88));
        if (isBroken) sign.Node.Add(new Picture("round/red", 46) { At = new(34, -30) }).Node.Add(new Picture("glyph/close", 26) { At = new(0, 1) });
        row.Add(new Label(GameView.Rules[rule], TextStyles.Head));
    }
}

/// <summary>A line of what a level brought.</summary>
public sealed class ResultRow : Component
{
    public const float Width = 460;

    public ResultRow(string icon, string name, Phrase value)
    {
        Node.Add(new Picture("panel/inset") { Size = new(Width, 88) });
        Node.Add(new Picture(icon, 70) { At = new(-Width / 2 + 55, 0) });
        Node.Add(new Label(name, TextStyles.Head) { Pivot = new(0, .5f), At = new(-Width / 2 + 112, 0) });
        Value = Node.Add(new Label(value, TextStyles.Value) { Pivot = new(1, .5f), At = new(Width / 2 - 28, 0) });
    }

    public Label Value { get; }
}
