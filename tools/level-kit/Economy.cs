namespace Festoria.Levels;

/// <summary>Lets players of all kinds go through a restaurant with real coins, and tells whether it is neither too hard nor too easy for them.</summary>
public static class Economy
{
    private const int Players = 3;

    /// <param name="What">For people.</param>
    /// <param name="Bound">What it has to be.</param>
    private sealed record Measure(string What, string Bound, string Found, bool IsFine);

    /// <summary>Prints a table with a column for each restaurant. What is out of its bounds is printed in bold.</summary>
    /// <returns>Whether everything is as it should be.</returns>
    public static bool Print(Menu[] menus)
    {
        var all = menus.Select(Take).ToArray();
        Console.WriteLine($"| | | {string.Join(" | ", menus.Select(static menu => menu.Name))} |\n| --- | --- |{string.Concat(menus.Select(static _ => " --- |"))}");
        for (var i = 0; i < all[0].Length; i++)
            Console.WriteLine($"| {all[0][i].What} | {all[0][i].Bound} | {string.Join(" | ", all.Select(measures => measures[i].IsFine ? measures[i].Found : $"**{measures[i].Found}**"))} |");
        return all.All(static measures => measures.All(static m => m.IsFine));
    }

    /// <returns>What is out of its bounds, a line each.</returns>
    public static IEnumerable<string> FaultsOf(Menu menu) => Take(menu).Where(static m => !m.IsFine).Select(static m => $"{m.What}: {m.Found}, and it has to be {m.Bound}");

    private static Measure[] Take(Menu menu)
    {
        var rows = Table.Read(menu);
        Career Begin(Hand hand, int seed, bool buys = true, bool isThorough = false) => new(menu, rows, hand, seed) { Buys = buys, IsThorough = isThorough, GivesUpAfter = buys ? 15 : 1 };
        var careers = Enumerable.Range(1, Players).SelectMany(seed => Hand.All.Select(hand => Begin(hand, seed)).Append(Begin(Hand.Slow, seed, buys: false)).Append(Begin(Hand.Slow, seed, isThorough: true)))
            .AsParallel().AsOrdered().Select(static career => career.Run()).ToArray();
        Career[] Of(int kind) => [.. careers.Where((_, i) => i % 5 == kind)];
        var (beginners, slow, practised, bare, thorough) = (Of(0), Of(1), Of(2), Of(3), Of(4));
        var idle = rows.AsParallel().Count(row => Round.Play(menu, row, [], null, 1)[0].IsWon);
        Career[] all = [.. beginners, .. slow, .. practised];
        return
        [
            Lost("practised players lose of their first tries", practised, 1, 40, .05f),
            Lost("slow players lose", slow, 1, 40, .3f),
            InARow("slow players lose in a row at most", slow, 6),
            Lost("beginners lose in the first ten levels", beginners, 1, 10, .5f),
            InARow("beginners lose in a row at most", beginners, 10),
            Within("slow players without upgrades lose from level 11 on", bare.Average(static c => c.Lost(Planner.Easy + 1)), .5f, 1, "0%"),
            Within("parts won by doing nothing", idle, 0, 0, "0"),
            Within("wins from one upgrade to the next", (float)all.Average(static c => c.Gaps.Average()), 4, 6, "0.0"),
            Within("at most", all.Max(static c => c.Gaps.Max()), 1, 10, "0"),
            Within("the first has bought everything at level", all.Min(static c => c.FullAt), 34, 40, "0"),
            Within("the last", all.Max(static c => c.FullAt == 0 ? 99 : c.FullAt), 34, 40, "0"),
            Within("who plays all parts", thorough.Min(static c => c.FullAt), 22, 40, "0"),
            Within("coins left in the end", (float)all.Average(static c => c.Purse), 0, 12000, "0"),
            Within("coins left to those who play all parts", (float)thorough.Average(static c => c.Purse), 0, 50000, "0"),
            Within("the second upgrade of a piece costs so many times the first", menu.Kitchen.pieces.Where(static p => p.upgradeCost.Length > 2 && p.upgradesWith == null).Max(static p => (float)p.upgradeCost[2] / p.upgradeCost[1]), 1.5f, 4, "0.0"),
            Within("levels until an upgrade of food is won back", (float)slow[0].Bought.Where(b => menu.IsFood(b.Step.Piece) && b.Level < 25).Average(b => WonBack(menu, rows, b.Level, b.Step)), 1, 18, "0"),
            Within("guests still to come when a practised player reaches the target of levels 3 to 9",
                practised.SelectMany(static c => c.FirstTries).Where(static t => t.Level is > 2 and < 10).Average(static t => t.Outcome.Left), 0, .3f, "0%"),
        ];
    }

    private static Measure Within(string what, float found, float least, float most, string format) =>
        new(what, least == most ? least.ToString(format) : least == 0 ? $"≤ {most.ToString(format)}" : $"{least.ToString(format)} to {most.ToString(format)}", found.ToString(format), found >= least && found <= most);

    private static Measure Lost(string what, Career[] players, int from, int to, float most) => Within(what, players.Average(c => c.Lost(from, to)), 0, most, "0%");

    private static Measure InARow(string what, Career[] players, int most)
    {
        var (losses, level, part) = players.MaxBy(static c => c.Worst.Losses)!.Worst;
        return new(what, $"≤ {most}", losses == 0 ? "0" : $"{losses} at {level}-{part}", losses <= most);
    }

    /// <summary>Levels after which an upgrade has brought what it cost to a player who goes from key to key.</summary>
    private static int WonBack(Menu menu, List<LevelConfig> rows, int from, Step step)
    {
        var (level, coins) = (from, 0f);
        for (; level <= menu.Levels && coins < step.Price; level++)
            foreach (var row in rows.Skip(level * 3 - 3).Take(Planner.KeyOf(level)))
                coins += (step.Piece.itemCost[step.Number] - step.Piece.itemCost[step.Number - 1])
                    * row.orderDishes.Where(d => menu.Courses.First(c => c.Food == d.foodID && c.Recipe == d.reciepeIndex).Sources.Contains(step.Piece)).Sum(static d => d.dishCount);
        return level - from;
    }
}
