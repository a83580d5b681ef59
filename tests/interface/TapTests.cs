using System.Numerics;
using Festoria.Engine;

namespace Festoria.Tests;

/// <summary>What tapped things feel like, and when a tap is none.</summary>
public sealed class TapTests : Stage
{
    private int taps;

    private Button Button() => Put(new Button("button", () => taps++) { Size = new(100) });

    private void Tap(Vector2 from, Vector2 to)
    {
        world.Input.Press(from);
        world.Tick(Player.Frame);
        world.Input.Release(to);
        world.Tick(Player.Frame);
    }

    [Theory]
    [InlineData(10, true, 1)]
    [InlineData(10.5f, true, 0)]
    [InlineData(0, false, 0)] // out of use: it moves, but does nothing
    public void A_tap_may_slip_ten_pixels(float slip, bool interactable, int expected)
    {
        var button = Button();
        button.Interactable = interactable;
        button.Node.Attach(new ButtonClickAnimation { onClicked = () => taps += 10 });
        Tap(default, new(slip, 0));
        Assert.Equal(expected, taps / 10);
    }

    [Theory]
    [InlineData(true)] // hidden meanwhile
    [InlineData(false)] // out of use when the pointer came down
    public void What_was_not_pressed_through_is_no_tap(bool hidden)
    {
        var button = Button();
        button.Interactable = hidden;
        world.Input.Press(Vector2.Zero);
        world.Tick(Player.Frame);
        (button.Node.IsActive, button.Interactable) = (!hidden, true);
        button.Node.IsActive = true;
        world.Input.Release(Vector2.Zero);
        world.Tick(Player.Frame);
        Assert.Equal(0, taps);
    }

    [Fact]
    public void The_action_can_wait_for_the_motion_and_a_second_tap_puts_it_off()
    {
        var button = Button();
        button.Node.Attach(new ButtonClickAnimation { executeAfterAnimation = true, speed = .3f, onClicked = () => taps += 10 });
        Tap(default, default);
        Run(.2f);
        Tap(default, default);
        Run(.2f);
        Assert.Equal(2, taps);
        Run(.2f);
        Assert.Equal(12, taps);
    }

    [Fact]
    public void A_press_that_was_cut_short_keeps_nobody_from_the_next()
    {
        var button = Button();
        var press = button.Node.Attach(new ButtonClickAnimation { reanimateOnPress = false, onClicked = () => taps += 10 });
        press.Play();
        press.Play(); // still moving
        Assert.Equal(10, taps);
        button.Node.IsActive = false;
        button.Node.IsActive = true;
        press.Play();
        Assert.Equal(20, taps);
    }

    [Fact]
    public void A_plate_swells_and_what_moves_on_it_pauses()
    {
        var plate = Put(new Backdrop("plate") { Size = new(100), Touchable = true });
        var steam = plate.Node.Attach(new RotateWithCurve());
        plate.Node.Attach(new ClickAnimation { targetScale = new(1.2f), stopAnimationsWhenClicked = steam });
        Tap(default, default);
        Assert.False(steam.IsEnabled);
        Run(.02f);
        Assert.True(plate.Scale > 1.05f);
        Run(.25f);
        Assert.Equal((1, true), (plate.Scale, steam.IsEnabled));
    }

    [Fact]
    public void One_tap_is_enough_until_it_is_shown_again()
    {
        var button = Button();
        button.Node.Attach(new ButtonClickOnce());
        for (var i = 0; i < 3; i++) Tap(default, default);
        Assert.Equal(1, taps);
        button.Node.IsActive = false;
        button.Node.IsActive = true;
        Tap(default, default);
        Assert.Equal(2, taps);
    }

    [Fact]
    public void Keys_call_once_or_as_long_as_they_are_held()
    {
        var (once, held) = (0, 0);
        Put(new CallEventOnKeyPress(new(Key.Space, () => once++), new(Key.Space, () => held++, useHold: true)));
        world.Input.Press(Key.Space);
        for (var i = 0; i < 5; i++) world.Tick(Player.Frame);
        world.Input.Release(Key.Space);
        world.Tick(Player.Frame);
        Assert.Equal((1, 5), (once, held));
    }
}
