using System.Numerics;
using Festoria.Engine;

namespace Festoria.Tests;

/// <summary>How buttons move under a finger, and which taps they ignore.</summary>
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
    [InlineData(true)] // hidden between press and release
    [InlineData(false)] // out of use when the pointer came down
    public void A_tap_counts_only_on_a_button_that_worked_from_press_to_release(bool hidden)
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
    public void An_action_can_wait_for_the_motion_and_a_second_tap_begins_that_again()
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
    public void A_button_that_was_hidden_while_it_moved_can_be_pressed_again()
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
    public void A_tapped_plate_swells_and_its_steam_pauses_meanwhile()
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
    public void A_button_for_one_tap_works_again_when_it_is_shown_anew()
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
