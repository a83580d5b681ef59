using Festoria.Engine;

namespace Festoria.Tests;

public sealed class FrameAnimationTests : Stage
{
    [Theory]
    [InlineData(true, 4, .5f, 1.7f, false)] // three changes are made, the last is to come
    [InlineData(true, 4, .5f, 2.2f, true)]
    [InlineData(true, -3, .5f, 5, false)] // an odd number leaves it turned round
    [InlineData(true, 0, .5f, 60.7f, false)] // blinks for ever
    [InlineData(false, 0, .5f, 5, false)]
    public void A_picture_blinks(bool repeats, int times, float duration, float after, bool isSeen)
    {
        var picture = Put(new Particles(new Spray()));
        picture.Node.Attach(new ToggleRender { Repeat = repeats, RepeatTime = times, Duration = duration });
        Run(after);
        Assert.Equal(isSeen, picture.IsEnabled);
    }

    [Fact]
    public void Sprites_follow_each_other_and_the_first_is_held_for_a_while()
    {
        var (plain, waiting) = (Put(new Backdrop("a")), Put(new Backdrop("a")));
        plain.Node.Attach(new ImageAnimation("a", "b", "c") { speed = 10 });
        waiting.Node.Attach(new ImageAnimationWithWait("a", "b", "c") { speed = 10, startAndEndOfWaitTime = (1, 2) });
        var seen = new List<string>();
        for (var i = 0; i < 20; i++) { Run(.1f); seen.Add(waiting.Sprite); }
        Assert.Equal(3, seen.Take(9).Distinct().Count());
        Assert.Equal(["a"], seen.Skip(13).Take(5).Distinct());
        Assert.Equal(["a", "b", "c"], Enumerable.Range(0, 12).Select(_ => { Run(.1f); return plain.Sprite; }).Distinct().Order());
    }
}
