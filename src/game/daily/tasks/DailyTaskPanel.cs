using Festoria.Engine;

namespace Festoria;

/// <summary>The page with the tasks of the day, and below them the gift for all of them. It changes by itself at midnight.</summary>
public sealed class DailyTaskPanel(DailyTaskManager manager) : Display<int>
{
    protected override int Now => manager.Days;

    protected override void Show()
    {
        var cards = Node.Add(new Grid(columns: 2, gap: 10) { At = new(0, 86) }).Node;
        foreach (var task in manager.Tasks) cards.Add(new GoalCard(task, manager.Tasks, new(662, 196)));
        Node.Add(new DailyGift(manager) { At = new(0, -306) });
    }
}
