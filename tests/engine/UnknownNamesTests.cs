using Festoria.Engine;

namespace Festoria.Tests;

public sealed class UnknownNamesTests
{
    private sealed class Statue : Skeleton
    {
        public override float LengthOf(string clip) => clip == "stand" ? 1 : 0;
        protected override void Pose(float time) { }
    }

    [Fact]
    public void Unknown_names_are_written_to_the_log_and_the_game_goes_on()
    {
        using var machine = new TestHost();
        var world = new World(machine.Host);
        var statue = world.Root.Add(new Statue());
        statue.Play("stand");
        statue.Play("dance");
        world.Root.Add(new Picture("marble"));
        Assert.Null(world.Scenes.Load("museum"));
        Assert.Null(world.Templates.Make("Popups/Guide", world.Root));
        world.Sound.Play("Applause");
        world.Tick(.1f);
        Assert.Equal(("stand", .1f), (statue.Clip, statue.Time));
        foreach (var (problem, name) in machine.Problems.Zip((string[])["dance", "marble", "museum", "Popups/Guide", "Applause"], (p, n) => (p, n))) Assert.Contains(name, problem);
        Assert.Equal(5, machine.Problems.Count);
    }
}
