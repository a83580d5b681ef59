using Festoria.Engine;

namespace Festoria;

/// <summary>The achievements of a restaurant, or those of the whole game.</summary>
/// <param name="Title">What stands above them; none for those of the whole game.</param>
/// <param name="Icon">The picture on its button.</param>
public sealed record AchievementTaskList(Phrase? Title, string Icon, Func<bool> IsUnlocked, Achievement[] Tasks)
{
    /// <summary>How many rewards wait. The player can't take those of a restaurant that is closed.</summary>
    public int News => IsUnlocked() ? Goal.Waiting(Tasks) : 0;
    /// <summary>How many medals there are, and how many of them the player has claimed.</summary>
    public int Medals { get; } = Tasks.Sum(static task => task.Tiers);
    public int Claimed
    {
        get
        {
            var claimed = 0;
            foreach (var task in Tasks) claimed += task.Taken;
            return claimed;
        }
    }
}
