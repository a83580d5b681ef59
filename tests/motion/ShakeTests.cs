using System.Numerics;
using Festoria.Engine;

namespace Festoria.Tests;

public sealed class ShakeTests : Stage
{
    private readonly Node table;
    private readonly ObjectShake shake;

    public ShakeTests()
    {
        table = world.Root.Add(new Node("table") { At = new(300, 40), Angle = 5 });
        shake = Put(new ObjectShake());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shaken_object_returns_to_its_place_even_when_the_shake_is_cut_short(bool cutShort)
    {
        shake.shakeGameObject(table, 1, .3f);
        Run(.2f);
        Assert.NotEqual(new(300, 40), table.At);
        Assert.InRange(Vector2.Distance(table.At, new(300, 40)), 0, 5);
        if (cutShort) shake.Node.IsActive = false;
        else Run(.5f);
        Assert.Equal((new Vector2(300, 40), 5f, false), (table.At, table.Angle, shake.shaking));
        shake.Node.IsActive = true;
        shake.shakeGameObject(table, 1, .3f);
        Assert.True(shake.shaking);
    }

    [Fact]
    public void A_shake_that_would_fade_longer_than_it_lasts_does_not_begin()
    {
        shake.shakeGameObject(table, 1, 1);
        Assert.False(shake.shaking);
    }
}
