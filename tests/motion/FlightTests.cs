using System.Numerics;
using Festoria.Engine;

namespace Festoria.Tests;

/// <summary>Coins and particles that fly to a place, and bursts.</summary>
public sealed class FlightTests : Stage
{
    [Fact]
    public void Pictures_leave_one_after_the_other_and_are_back_when_all_have_flown()
    {
        var images = Enumerable.Range(0, 3).Select(i => (Picture)Put(new Backdrop("nothing") { At = new(i * 10, 0) })).ToArray();
        var shop = world.Root.Add(new Node { At = new(500, 200) });
        var done = false;
        Put(new LerpMultipleImages { images = images, shopIcon = shop, speed = .5f, waitTimeForEach = .2f, waitTimeForAnimation = 1, animationCurve = Curve.Linear }).PlayAnimation(() => done = true);
        Run(.65f);
        Assert.Equal(shop.At, images[0].At);
        Assert.InRange(images[2].At.X, 100, 450);
        Run(.9f);
        Assert.False(done);
        Run(.1f);
        Assert.True(done);
        Assert.Equal(new(20, 0), images[2].At);
    }

    [Theory]
    [InlineData(3, 3, 3)]
    [InlineData(0, .9f, 0)]
    public void A_stream_sends_the_number_that_was_asked_for_and_can_be_started_again(float least, float most, int count)
    {
        var (parent, start, end) = (world.Root.Add(new Node()), world.Root.Add(new Node()), world.Root.Add(new Node { At = new(100, 0) }));
        var stream = Put(new ObjectGenerateAndLerp
        {
            objectToGenerate = static () => new Node("heart"), parent = parent, startPoint = start, endPoint = end, maximumObjectsToGenerate = (least, most), generatingTimeDifference = .1f, speed = 200,
        });
        for (var i = 0; i < 100; i++)
        {
            Run(.02f);
            Assert.All(parent.Children, heart => Assert.InRange(heart.At.X, 0, 100));
        }
        Assert.Equal(count, parent.Children.Count);
        stream.Stop();
        world.Tick(0);
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void Particles_are_drawn_to_a_target_and_vanish_there()
    {
        var counter = world.Root.Add(new Node { At = new(400, 300) });
        var gems = Put(new Particles(new Spray("gem") { Burst = 20, Life = 60 }));
        gems.Node.Attach(new ParticleMoveAnimation { targetPos = counter, minParticleMoveSpeed = 500, maxParticleMoveSpeed = 1000 });
        Run(.3f);
        Assert.Equal(20, gems.Live.Length);
        Run(1);
        Assert.Equal(0, gems.Live.Length);
    }

    [Fact]
    public void Bursts_come_from_the_pool_and_go_back_to_it()
    {
        world.Templates.Define("burst", static () => new Particles(new Spray("coin") { Burst = 8, Life = .5f }));
        world.Root.Burst("burst", new(30, 0));
        var first = world.Root.Children[^1];
        Assert.Equal((new Vector2(30, 0), 8), (first.At, first.Get<Particles>()!.Live.Length));
        Run(.6f);
        Assert.False(first.IsActive);
        world.Pool.Return(first.Get<Particles>()!); // once is enough
        world.Root.Burst("burst");
        Assert.Same(first, world.Root.Children[^1]);
        world.Root.Burst("burst");
        Assert.NotSame(first, world.Root.Children[^1]);
    }

    [Fact]
    public void A_burst_that_was_hidden_does_not_play_again_and_a_dead_one_is_not_handed_out()
    {
        world.Templates.Define("burst", static () => new Particles(new Spray("coin") { Burst = 8, Life = .5f }));
        var panel = world.Root.Add(new Node());
        panel.Burst("burst");
        Run(.2f);
        panel.IsActive = false;
        panel.IsActive = true;
        Assert.DoesNotContain(panel.Children, static burst => burst.IsActive);
        var dead = world.Pool.Take("burst", panel)!;
        dead.Node.DestroyNow();
        world.Pool.Return(dead);
        Assert.False(world.Pool.Take("burst", panel)!.IsDestroyed);
    }

    [Fact]
    public void A_new_thing_is_circled_then_bursts_into_light()
    {
        var effect = new NewItemEffect { circleController = new Node("circle"), finalBlast = new Particles(new Spray("star") { Burst = 5 }) { PlaysOnEnable = false } };
        effect.Node.Add(effect.circleController);
        effect.Node.Add(effect.finalBlast);
        Put(effect);
        Run(.1f);
        effect.Play(new(70, 0), inWordPosition: true);
        string Seen() => $"{effect.circleController.IsActive} {effect.finalBlast.Live.Length}";
        Assert.Equal("False 0", Seen());
        Run(1.1f);
        Assert.Equal("True 0", Seen());
        Run(1);
        Assert.Equal("False 5", Seen());
    }
}
