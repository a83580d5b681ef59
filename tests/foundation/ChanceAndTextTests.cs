namespace Festoria.Tests;

/// <summary>What a countdown shows, and how chance is spread.</summary>
public sealed class ChanceAndTextTests
{
    [Theory]
    [InlineData("1.00:00:00", "1d 0h")]
    [InlineData("12.05:59:59", "12d 5h")]
    [InlineData("23:59:59", "23:59:59")]
    [InlineData("00:00:05.9", "00:00:05")]
    public void Countdowns(string left, string shown) => Assert.Equal(shown, Utility.ConverTimeSpanToString(TimeSpan.Parse(left)));

    [Theory]
    [InlineData(new float[] { 30, 70 }, new[] { 0, 300, 700 })]
    [InlineData(new float[] { 1, 0, 3 }, new[] { 0, 250, 0, 750 })]
    [InlineData(new float[] { 100 }, new[] { 1000 })]
    [InlineData(new float[] { 20 }, new[] { 200, 800 })]
    [InlineData(new float[] { }, new[] { 1000 })]
    public void Weighted_picks(float[] chances, int[] expected)
    {
        var random = new Random(1);
        var picked = new int[expected.Length];
        for (var i = 0; i < 1000; i++) picked[random.RandomPercentage(chances)]++;
        for (var i = 0; i < expected.Length; i++) Assert.InRange(picked[i], expected[i] == 0 ? 0 : expected[i] - 60, expected[i] == 0 ? 0 : expected[i] + 60);
    }

    [Fact]
    public void The_same_seed_shuffles_alike_and_loses_nothing()
    {
        static List<int> Shuffled(int seed)
        {
            List<int> list = [.. Enumerable.Range(0, 20)];
            list.Shuffle(new Random(seed));
            return list;
        }
        Assert.Equal(Shuffled(7), Shuffled(7));
        Assert.NotEqual(Shuffled(7), Shuffled(8));
        Assert.Equal(Enumerable.Range(0, 20), Shuffled(7).Order());
    }
}
