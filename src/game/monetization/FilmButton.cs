using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Plays a film for a prize. Before the tap it says what the film brings and counts the last ones of the day, or how long the player has to wait for the next one.
/// </summary>
public sealed class FilmButton : Display<(bool IsReady, bool IsPaid, bool IsMain, int? Last)>
{
    private readonly Phrase prize;
    private readonly Action pay;
    private bool isPaid;

    /// <param name="prize">What the film brings, as short as it can be said.</param>
    /// <param name="pay">Gives it to the player.</param>
    public FilmButton(Phrase prize, Vector2 size, Action pay)
    {
        this.prize = prize;
        this.pay = pay;
        Name = "Watch";
        Size = size;
    }

    /// <summary>The prize can be had once. Then a tick stands in the place of the button.</summary>
    public bool PaysOnce { get; init; }
    /// <summary>The films that are left are counted above the button. Elsewhere there is more room below it.</summary>
    public bool IsCountedAbove { get; init; }
    /// <summary>Whether it is the next step of its screen now, and green.</summary>
    public Func<bool> IsMain { get; init; } = static () => false;

    protected override (bool IsReady, bool IsPaid, bool IsMain, int? Last) Now => (AdManager.instance.IsRewardAdAveilble(), isPaid, IsMain(), AdManager.instance.Last);

    protected override void Show()
    {
        if (isPaid) Node.Add(new Picture("mark/tick", Size.Y * .7f));
        else if (Now.IsReady) ShowPrize();
        else ShowWait(Node.Add(new TextButton("", "disabled", Size, Watch)
            { Name = "No film", Interactable = false, Refused = () => Node.Refuse("The next film isn't ready yet") }).Node);
    }

    private void ShowPrize()
    {
        var button = Node.Add(new TextButton($"<icon/film> {prize}", Now.IsMain ? "green" : "orange", Size, Watch) { Name = Name });
        if (Now.Last is { } last) button.Node.Add(Panels.Aside($"{last} left today", 150)).At = new(0, IsCountedAbove ? Size.Y / 2 + 12 : -Size.Y / 2 - 4);
        if (Now.IsMain) button.Node.Attach(new Pulse { Depth = .02f, Seconds = 1.4f });
    }

    /// <summary>The sign for films, and beside it how long it takes until the next one comes.</summary>
    private void ShowWait(Node button)
    {
        var style = (Size.X switch { < 200 => TextStyles.Count, < 260 => TextStyles.Caption, _ => TextStyles.Number }) with { Edge = TextStyles.OnButton("disabled").Edge };
        var (sign, time, middle) = (style.Size * 1.4f, style.Size * 4.3f, 8 * Size.Y / Popup.FootHeight);
        button.Add(new Picture("icon/film", sign) { At = new(-time / 2, middle), Tint = Colour.White * .6f });
        button.Add(new Countdown(static () => AdManager.instance.Wait, style) { At = new(sign / 2, middle) });
    }

    private void Watch()
    {
        SoundManager.instance?.UITapSound();
        AdManager.instance.Watch(Pay);
    }

    private void Pay()
    {
        if (isPaid) return;
        TutorialManager.instance.Learn([nameof(AdWatchTutorial)]); // nobody needs to show him films any more
        isPaid = PaysOnce;
        pay();
    }
}
