using Festoria.Engine;

namespace Festoria;

/// <summary>Teaches what helps with impatient guests, as soon as some of a level really are and the player's hand rests: one thing a level.</summary>
public sealed class FirstAid : Component
{
    /// <summary>How much patience they have left, and how much time the player has to see that.</summary>
    private const float Low = .3f, Look = .5f;
    /// <summary>Seconds without a tap. Whoever is serving is not to be interrupted.</summary>
    private const float Rest = 2.4f;

    /// <summary>In a hard round nobody has time to learn.</summary>
    protected override void Begin() { if (!LevelManager.instance.occasion.Row.isHard) Run(Watch()); }

    private IEnumerator<Wait> Watch()
    {
        string? lesson = null;
        while (lesson == null)
        {
            yield return Wait.Seconds(Look);
            if (!GameView.HasTimeForWords || Clock.Now - RestaurantLoader.instance.mainLoader.guide.LastTap < Rest) continue;
            var impatient = CustomersManager.instance.Waiting.Count(static guest => guest.Patience < Low);
            lesson = Timetable.InNeed(impatient, LevelManager.instance.Reached).FirstOrDefault(TutorialManager.instance.IsNew);
        }
        TutorialManager.instance.Teach(RestaurantLoader.instance.Node, lesson);
    }
}
