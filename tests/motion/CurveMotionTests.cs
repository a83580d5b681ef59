using System.Numerics;
using Festoria.Engine;

namespace Festoria.Tests;

/// <summary>Motions that follow a curve: which clock they use, how they end, and where they leave their object.</summary>
public sealed class CurveMotionTests : Stage
{
    private static readonly Vector2 From = new(10, 0), To = new(110, 0), Rest = new(5, 5);

    public static TheoryData<string, bool> Clocks => new()
    {
        { "MoveWithCurve", false }, { "MoveWithCurveOptimized", false }, { "MoveWithCurveWorldOptimized", false }, { "MoveAndLerpColorWithCurve", false }, { "ItemAnimation", false },
        { "ColorLerpWithCurve", false }, { "MoveWithCurveAdvance", true }, { "MoveInsideCircleWithCurve", true }, { "RotateWithCurve", true }, { "AnimateScaleWithCurve", true }, { "FillImageAnimation", true },
    };

    private static CurveMotion Make(string kind) => kind switch
    {
        "MoveWithCurve" => new MoveWithCurve { startPos = From, endPos = To },
        "MoveWithCurveOptimized" => new MoveWithCurveOptimized { startPos = From, endPos = To },
        "MoveWithCurveWorldOptimized" => new MoveWithCurveWorldOptimized { startPos = From, endPos = To },
        "MoveAndLerpColorWithCurve" => new MoveAndLerpColorWithCurve { startPos = From, endPos = To, colors = new("#000000", "#ffffff") },
        "ItemAnimation" => new ItemAnimation { startSize = Vector2.Zero },
        "ColorLerpWithCurve" => new ColorLerpWithCurve { colors = new("#000000", "#ffffff") },
        "MoveWithCurveAdvance" => new MoveWithCurveAdvance { animations = [new(From, To, Rest)] },
        "MoveInsideCircleWithCurve" => new MoveInsideCircleWithCurve(),
        "RotateWithCurve" => new RotateWithCurve { endRotation = 90 },
        "AnimateScaleWithCurve" => new AnimateScaleWithCurve(),
        _ => new FillImageAnimation(),
    };

    [Theory, MemberData(nameof(Clocks))]
    public void In_a_paused_game_only_motions_on_real_time_go_on(string kind, bool goesOn)
    {
        var picture = Put(new Particles(new Spray())); // any visual that needs no art
        var node = kind == "FillImageAnimation" ? Put(new Backdrop("nothing")).Node : picture.Node;
        var look = () => (node.At, node.Scale, node.Angle, node.Get<Visual>()!.Tint, node.Get<Picture>()?.Fill);
        node.Attach(Make(kind));
        world.Tick(Player.Frame);
        world.Clock.Speed = 0;
        world.Tick(Player.Frame);
        var before = look();
        Run(.2f);
        Assert.Equal(goesOn, look() != before);
    }

    [Theory]
    [InlineData(false, true, 5, false)] // put back, and switched off
    [InlineData(false, false, 110, true)] // stays where it was moved to
    [InlineData(true, true, 60, true)] // half-way through its second pass
    public void At_the_end_of_a_pass(bool loops, bool disables, float place, bool isOn)
    {
        var ended = 0;
        var mover = Put(new MoveWithCurveOptimized { startPos = From, endPos = To, onDisablePos = Rest, useLoop = loops, disableScriptAfterAnimation = disables, afterAnimation = () => ended++ });
        Run(1.5f);
        Assert.Equal(place, mover.At.X, 3f);
        Assert.Equal((isOn, loops ? 0 : 1), (mover.IsEnabled, ended));
        Run(2);
        Assert.Equal(loops ? 0 : 1, ended);
    }

    [Fact]
    public void A_place_never_passes_its_ends_but_a_size_may()
    {
        var high = new Curve(new CurveKey(0, 1.5f));
        var mover = Put(new MoveWithCurveOptimized { startPos = From, endPos = To, animationCurve = high });
        var scaler = Put(new AnimateScaleWithCurve { animationCurve = high });
        world.Tick(Player.Frame);
        Assert.Equal((To, 1.5f), (mover.At, scaler.Scale));
    }

    [Fact]
    public void A_profile_is_chosen_while_it_is_switched_off_and_starts_from_its_beginning()
    {
        var board = Put(new MoveWithCurveAdvance { animations = [new(From, To, To), new(To, From, From)] });
        Run(1.1f);
        Assert.Equal(To, board.At);
        board.SetAnimation(1);
        board.IsEnabled = true;
        Run(.5f);
        Assert.Equal(60, board.At.X, 2f);
        Run(.6f);
        Assert.Equal(From, board.At);
    }

    [Fact]
    public void The_delay_of_a_scale_waits_on_game_time()
    {
        var scaler = Put(new AnimateScaleWithCurve { animationStartDelay = .3f });
        world.Clock.Speed = 0;
        Run(1);
        Assert.Equal(0, scaler.Scale);
        world.Clock.Speed = 1;
        Run(.8f);
        Assert.Equal(.5f, scaler.Scale, .05f);
    }

    [Fact]
    public void Movers_start_one_after_the_other()
    {
        var movers = Enumerable.Range(0, 3).Select(_ => Put(new MoveWithCurveOptimized { IsEnabled = false, useLoop = true })).ToArray();
        var row = Put(new ActiveMoveWithCurveObjectOnTimeInterval { objectsToMove = movers, timeInterval = .5f, activeOnEnable = true });
        string On() => string.Concat(movers.Select(m => m.IsEnabled ? 'x' : '.'));
        Assert.Equal("x..", On());
        Run(.6f);
        Assert.Equal("xx.", On());
        Run(.5f);
        Assert.Equal("xxx", On());
        row.DeactivateAtOnce();
        Assert.Equal("...", On());
    }

    [Fact]
    public void Pictures_with_one_leading_colour_pulse_in_step()
    {
        Put(new ColorLerpParent { colors = new("#000000", "#ffffff") });
        var picture = Put(new Particles(new Spray()));
        picture.Node.Attach(new ColorLerpWithMainParent());
        Run(.5f);
        Assert.Equal(ColorLerpParent.instance!.mainColor, picture.Tint);
        Assert.InRange(picture.Tint.R, 100, 150);
    }

    [Fact]
    public void Fifty_movers_and_a_shower_of_particles_allocate_nothing()
    {
        for (var i = 0; i < 50; i++) Put(new MoveWithCurveOptimized { endPos = To, useLoop = true });
        Put(new Particles(new Spray("a") { Rate = 100, Life = .4f, Speed = (10, 90) }));
        Run(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) world.Tick(Player.Frame);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
