namespace Festoria;

/// <summary>The kinds of tasks. Saved games hold the names and the numbers.</summary>
public enum DailyTaskEnum
{
    DISH = 2, COMBOCOINS = 5, COINS = 6, KEYS = 9, BOOSTERUSED = 10, SERVERDCUSTOMER = 11, COLLECTLOLLIPOP = 12, PLAYLEVEL = 13, FIVECOMBO = 14,
    UPGRADEKITCHEN = 15, SPENDGEMS = 16, WINLEVEL = 17,
}

/// <summary>The table "DailyTaskData".</summary>
/// <param name="dailyTaskElements">Each of these is asked for every day, so all have to be things that everybody can do on any day.</param>
/// <param name="dailyTaskRewards">One of these is the gift for who has done them all.</param>
public sealed record DailyTaskData(Dictionary<DailyTaskEnum, DailyTaskElement> dailyTaskElements, List<DailyTaskReward> dailyTaskRewards);

/// <param name="task">What to do, with a gap for the target.</param>
/// <param name="target">One for each variant of the task. A day has one of the variants.</param>
public sealed record DailyTaskElement(string headLine, string taskSprite, string task, int[] target, ListOfItem reward);

/// <param name="minRange">The least that the player gets.</param>
/// <param name="maxRange">He always gets less than this.</param>
public sealed record DailyTaskReward(Items rewardItem, int minRange, int maxRange)
{
    public ListOfItem Draw(Random random) => new(rewardItem, random.Next(minRange, maxRange));
}
