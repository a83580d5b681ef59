namespace Festoria;

/// <summary>Warnings sound one at a time. When several are due, the most urgent comes first, and the others after it.</summary>
public sealed partial class SoundManager
{
    /// <summary>The most urgent first: food burns within seconds, a guest waits a little longer.</summary>
    private static readonly string[] warnings = ["Warning Burning", "Warning Guest"];
    private const string Tick = "Warning Time";
    /// <summary>Seconds that a warning takes, with a short rest after it.</summary>
    private const float Length = 1.2f;

    private readonly bool[] isDue = new bool[warnings.Length];
    private int current;
    private double end;

    private bool IsWarning => Clock.RealNow < end;

    public void PlayBurningWarning() => isDue[0] = true;
    public void PlayGuestWarning() => isDue[1] = true;

    /// <summary>One second of a clock. It is left out while another warning sounds.</summary>
    public void PlayTimeWarning() { if (!IsWarning) Play(Tick); }

    protected override void LateStep()
    {
        var next = Array.IndexOf(isDue, true);
        if (next < 0 || IsWarning && current <= next) return;
        if (IsWarning)
        {
            World.Sound.Stop(warnings[current]);
            isDue[current] = true; // sounds once more, after the one that is more urgent
        }
        World.Sound.Stop(Tick);
        Play(warnings[next]);
        isDue[next] = false;
        current = next;
        end = Clock.RealNow + Length;
    }
}
