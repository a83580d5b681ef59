using Festoria.Engine;

namespace Festoria;

/// <summary>The achievements of a restaurant, or those of the whole game.</summary>
/// <param name="Title">What stands above them; none for those of the whole game.</param>
/// <param name="Icon">The picture on its button.</param>
public sealed record AchievementTaskList(Phrase? Title, string Icon, Func<bool> IsUnlocked, Achievement[] Tasks)
{
    /// <summary>How many rewards wait. The player can't take those of a restaurant that is closed.</summary>
    public int News => IsUnlocked() ? Count(static task => task.IsReady) : 0;
    /// <summary>How many have paid all their rewards.</summary>
    public int Completed => Count(static task => task.IsTaken);

    private int Count(Predicate<Achievement> what)
    {
        var count = 0;
        foreach (var task in Tasks) if (what(task)) count++;
        return count;
    }
}
