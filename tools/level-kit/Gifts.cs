namespace Festoria.Levels;

/// <summary>The coins that lie ready for somebody who looks in every day and takes all that there is: calendar, tasks, small pleasures, the gift in the shop, the wheel.</summary>
public static class Gifts
{
    /// <summary>How many parts a player wins from one day to the next.</summary>
    public const int WinsADay = 12;

    private static readonly DailyRewardData Calendar = Menu.Read<DailyRewardData>(nameof(DailyRewardData));

    /// <summary>What comes every day, on average.</summary>
    private static readonly float Always = Tasks(Menu.Read<DailyTaskData>(nameof(DailyTaskData)))
        + Menu.Read<List<HappinessTask>>("DailyHappinesstaskData").Sum(static pleasure => CoinsIn(pleasure.reward))
        + Present(Menu.Read<List<DailyGiftPack>>("GiftOfThaeDay"))
        + (float)Menu.Read<List<FortuneWheelModel>>("FortuneWheelRewardMapping").Find(static wheel => wheel.price == 0)!.wheelItems.Average(CoinsIn);

    /// <param name="day">Counted from 1.</param>
    public static int On(int day)
    {
        var (prizes, today) = (Calendar.dailyRewardsLists, (day - 1) % Calendar.dailyRewardsLists.Count);
        return (int)Always + CoinsIn(prizes[today]) + Calendar.dailyRewardDataGift.Where(gift => gift.day == today + 1).Sum(static gift => CoinsIn(gift.prize));
    }

    private static float Tasks(DailyTaskData tasks) =>
        tasks.dailyTaskElements.Values.Sum(static task => CoinsIn(task.reward)) + (float)tasks.dailyTaskRewards.Average(static gift => gift.rewardItem == Items.COINS ? gift.maxRange : 0);

    private static float Present(List<DailyGiftPack> packs) => packs.Sum(static pack => CoinsIn(pack.reward) * pack.chance) / packs.Sum(static pack => pack.chance);

    private static int CoinsIn(ListOfItem reward) => reward.rewaredItem == Items.COINS ? reward.rewaredAmount : 0;
}
