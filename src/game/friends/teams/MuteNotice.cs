using Festoria.Engine;

namespace Festoria;

/// <summary>Covers the field of the chat for who is muted, and says for how long.</summary>
public sealed class MuteNotice(Friends friends) : Display<(bool IsMuted, DateTimeOffset? End)>
{
    protected override (bool IsMuted, DateTimeOffset? End) Now => friends.MuteOf(Friends.Me) is { } muted ? (true, Teams.TimeOf(muted.muteEndDate)) : default;

    protected override void Show()
    {
        if (!Now.IsMuted) return;
        var (field, end) = (Node.Add(new Picture("panel/tag") { Size = new(960, 110), Touchable = true, Order = 2 }).Node, Now.End);
        field.Add(new Picture("mark/muted", 60) { At = new(-430, 2), Order = 2 });
        field.Add(new Label(end == null ? "You can only read, until a president changes that." : "A president has muted you. You can write again in", TextStyles.Tag)
            { Width = 630, Pivot = new(0, .5f), At = new(-386, 3), Order = 2 });
        if (end != null) field.Add(new Countdown(() => end.Value > World.Host.Now() ? end.Value - World.Host.Now() : default, TextStyles.Head) { At = new(360, 3), Order = 2 });
    }
}
