using Festoria.Engine;

namespace Festoria.Levels;

/// <summary>
/// A round that a practised person has played, with the kitchen that he had and what he brought. Robots have to bring as much, or tables made by them are too easy or too hard.
/// </summary>
public sealed record People(string restaurant, int brought, Dictionary<string, int> owned, LevelConfig row)
{
    private const int Tries = 16;
    /// <summary>How far robots may be from people, over all rounds.</summary>
    private const float Apart = .1f;

    /// <summary>Prints both side by side.</summary>
    /// <returns>Whether robots bring what people bring.</returns>
    public static bool Print()
    {
        var rounds = Tables.Parse<List<People>>("people", File.ReadAllBytes("tools/level-kit/people.json"));
        var shares = rounds.ConvertAll(static round => round.Compare());
        var share = shares.Average();
        Console.WriteLine($"Robots bring {share:0%} of what people bring");
        return MathF.Abs(share - 1) <= Apart;
    }

    private float Compare()
    {
        var tries = Round.Play(new(restaurant), row, owned, Hand.Practised, Tries);
        int[] reached = [.. tries.Select(static o => o.Reached).Order()];
        var share = (float)reached[Tries / 2] / brought;
        Console.WriteLine($"{row.level}-{row.subLevel}: people brought {brought}, robots {reached[0]} to {reached[^1]}, half of them {reached[Tries / 2]} or less: {share:0%}");
        return share;
    }
}
