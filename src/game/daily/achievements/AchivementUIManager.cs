using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Tells the player what he has reached, one thing after the other, as soon as he has a moment for it: on the hub, or beside the result of a level.
/// Of the tasks of a day it names the first: so he learns of them on his first evening, and hears no list on all others.
/// </summary>
public sealed class AchivementUIManager(IReadOnlyList<AchievementTaskList> lists, DailyTaskManager today) : Component
{
    private const float Pause = .5f;
    private readonly HashSet<Goal> known = [];

    /// <summary>Where the banner covers nothing that the player needs just now: on the hub only the name of the world, on a result no button. None while he is busy.</summary>
    private static (Vector2 At, Vector2 Anchor)? Room => LoadingView.instanceOrNull is { IsRunning: true } ? null : UIManager.instance.Front switch
    {
        MainUI { Arrival.IsKeyOnItsWay: false } => (Design.Place(976, 66), new(.5f, 1)),
        GameSuccessPopup or EventSuccessPopup or GameFailPopup => (Design.Place(1608, 84), Vector2.One),
        _ => null,
    };

    protected override void Begin() => Run(TellOfNews());

    private IEnumerator<Wait> TellOfNews()
    {
        var goals = Node.Get<Goals>()!;
        Func<bool> isFree = () => Room != null && goals.IsThere; // a beginner would look in vain for the reward
        while (Next() != null) { } // what waits since the last run is no news
        while (true)
        {
            yield return Wait.Until(isFree);
            if (Next() is { } reached)
            {
                var banner = Show(reached);
                yield return Wait.Until(() => banner.IsDestroyed);
                if (!banner.IsRead) known.Remove(reached); // the player was quicker: he is told again
            }
            yield return Wait.RealSeconds(Pause);
        }
    }

    private static AchievementBanner Show(Goal reached)
    {
        var ((at, anchor), view) = (Room!.Value, UIManager.instance.Front!);
        var banner = view.Node.Add(new AchievementBanner(reached) { At = at, Anchor = anchor });
        banner.Node.Attach(new Group { Layer = view.Canvas.Layer, Order = view.Canvas.Order }); // over all that the view shows
        return banner;
    }

    /// <summary>A reward that has come since the last look; none when there is no other.</summary>
    private Goal? Next()
    {
        foreach (var list in lists)
        {
            if (!list.IsUnlocked()) continue;
            foreach (var task in list.Tasks)
                if (!task.IsReady) known.Remove(task);
                else if (known.Add(task)) return task;
        }
        return today.Claimed == 0 && !today.Goals.Any(known.Contains) && today.Goals.FirstOrDefault(static task => task.HasReward) is { } first && known.Add(first) ? first : null;
    }
}
