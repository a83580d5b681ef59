using Festoria.Engine;

namespace Festoria;

/// <summary>Hides or shows its object's picture after some time, or lets it blink a few times. Then it switches itself off.</summary>
public sealed class ToggleRender : Component
{
    private Visual? picture;

    /// <summary>Seconds to the change, and from each to the next.</summary>
    public float Duration { get; init; } = 3;
    /// <summary>Whether the picture is visible at first. After an odd number of changes the next run begins the other way round.</summary>
    public bool State { get; set; } = true;
    public bool Repeat { get; init; }
    /// <summary>How often it changes; 0 for ever.</summary>
    public int RepeatTime { get; init; }

    protected override void Enabled()
    {
        picture = Node.Get<Visual>();
        if (picture == null) { IsEnabled = false; return; }
        picture.IsEnabled = State;
        Run(Blink(picture, Repeat ? Math.Abs(RepeatTime) : 1));
    }

    protected override void Disabled() => StopRoutines();

    private IEnumerator<Wait> Blink(Visual picture, int times)
    {
        for (var i = 0; times == 0 || i < times; i++)
        {
            yield return Wait.Seconds(Duration);
            picture.IsEnabled = !picture.IsEnabled;
            if (Repeat) State = picture.IsEnabled;
        }
        IsEnabled = false;
    }
}
