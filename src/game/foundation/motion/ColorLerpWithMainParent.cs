using Festoria.Engine;

namespace Festoria;

/// <summary>Gives its object's picture the colour of a <see cref="ColorLerpParent"/>.</summary>
public sealed class ColorLerpWithMainParent : Component
{
    private Visual picture = null!;
    private ColorLerpParent? leader;

    protected override void Created() => picture = Node.Get<Visual>()!;
    protected override void Enabled() => leader = ColorLerpParent.instance;
    protected override void Step() { if (leader.Alive() is { } lead) picture.Tint = lead.mainColor; }
    protected override void Disabled() { if (leader.Alive() is { } lead) picture.Tint = lead.OnDisableColor; }
}
