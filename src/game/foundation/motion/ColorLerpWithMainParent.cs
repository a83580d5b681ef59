using Festoria.Engine;

namespace Festoria;

/// <summary>Takes its colour from the one that leads; without one the picture stays as it is.</summary>
public sealed class ColorLerpWithMainParent : Component
{
    private Visual picture = null!;
    private ColorLerpParent? leader;

    protected override void Created() => picture = Node.Get<Visual>()!;
    protected override void Enabled() => leader = ColorLerpParent.instance;
    protected override void Step() { if (leader.Alive() is { } lead) picture.Tint = lead.mainColor; }
    protected override void Disabled() { if (leader.Alive() is { } lead) picture.Tint = lead.OnDisableColor; }
}
