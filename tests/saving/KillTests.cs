using System.Diagnostics;

namespace Festoria.Tests;

public sealed class KillTests
{
    [Fact]
    public void A_killed_game_finds_whatever_it_was_told_is_safe() => Parallel.For(0, 6, static lane =>
    {
        var folder = Directory.CreateTempSubdirectory("festoria-").FullName;
        var random = new Random(lane);
        for (var kills = 0; kills < 10; kills++)
        {
            var safe = SaveUntilKilled(folder, after: TimeSpan.FromMilliseconds(random.NextDouble() * 40));
            Assert.InRange(SaveLoop.Found(SaveLoop.Start(folder)), safe, int.MaxValue);
        }
        Directory.Delete(folder, recursive: true);
    });

    /// <returns>The last number that the game was told is safe.</returns>
    private static int SaveUntilKilled(string folder, TimeSpan after)
    {
        var program = Path.ChangeExtension(typeof(KillTests).Assembly.Location, OperatingSystem.IsWindows() ? "exe" : null);
        using var game = Process.Start(new ProcessStartInfo(program, ["save", folder]) { RedirectStandardOutput = true })!;
        var first = game.StandardOutput.ReadLine();
        Thread.Sleep(after);
        game.Kill();
        var lines = $"{first}\n{game.StandardOutput.ReadToEnd()}".Split('\n');
        return int.Parse(lines[^2]); // after the last line end there is nothing, or half a number
    }
}
