using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Knows whether something may come to the player by itself. On the map one thing does at each visit, and before his first round of the day one in all: he cooks before he fetches.
/// What has to wait has a dot on its button, and its turn after the round.
/// </summary>
public sealed class Greetings : Manager<Greetings>, ICountsDeeds
{
    private DayMark greeted = null!, cooked = null!;

    public bool HasCooked => !cooked.IsDue;
    public bool MayCome => HasCooked || greeted.IsDue;

    protected override void Created() => (greeted, cooked) = (new(World, "Greeted"), new(World, "Cooked"));

    /// <summary>Something has come to him.</summary>
    public void SetGreeted() => greeted.SetToToday();

    public void Count(Deed deed, int amount, string what) { if (deed is Deed.LevelWon or Deed.LevelLost or Deed.LevelLeft) cooked.SetToToday(); }
}
