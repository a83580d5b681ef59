using Festoria.Engine;

namespace Festoria.Tests;

/// <summary>Calls that are made later.</summary>
public sealed class InvokerTests : IDisposable
{
    private readonly TestHost machine = new();
    private readonly World world;
    private readonly List<string> made = [];

    public InvokerTests()
    {
        world = new(machine.Host);
        world.Root.Add(new Constant());
    }

    public void Dispose()
    {
        world.Root.DestroyNow();
        machine.Dispose();
    }

    private void Ask(string name, float seconds) => Invoker.InvokeDelayed(() => made.Add(name), seconds);

    private void Made(params string[] names)
    {
        Assert.Equal(names, made);
        made.Clear();
    }

    [Fact]
    public void Calls_are_made_once_and_in_order_even_when_one_of_them_fails()
    {
        Ask("a", .05f);
        Invoker.InvokeDelayed(() => throw new InvalidOperationException("out of gems"), .05f);
        Invoker.InvokeDelayed(() => { made.Add("b"); Ask("c", 0); }, .05f);
        Ask("at once", 0);
        Made();
        world.Tick(.03f);
        Made("at once");
        world.Tick(.03f);
        Made("a", "b");
        world.Tick(.03f);
        Made("c");
        for (var i = 0; i < 5; i++) world.Tick(.1f);
        Made();
        Assert.Contains("out of gems", Assert.Single(machine.Problems));
    }

    [Fact]
    public void A_call_is_made_even_in_a_paused_game_and_after_a_change_of_scene()
    {
        world.Scenes.Define("shop", static _ => { });
        world.Scenes.Define("map", static _ => { });
        world.Scenes.Load("shop");
        world.Tick(0);
        world.Clock.Speed = 0;
        Ask("paid", .5f);
        world.Tick(.3f);
        world.Scenes.Load("map");
        world.Tick(.1f);
        Assert.Equal("map", world.Scenes.Current!.Name);
        Made();
        world.Clock.Speed = 0;
        world.Tick(.2f);
        Made("paid");
    }
}
