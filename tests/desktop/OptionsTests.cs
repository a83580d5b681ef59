using Festoria.Desktop;

namespace Festoria.Tests;

public sealed class OptionsTests
{
    [Theory]
    [InlineData("--level 3 --season easter", "--level=3 --season=easter")]
    [InlineData("--level 3 --level 7", "--level=7")]
    [InlineData("--level", "")]
    public void The_last_value_of_an_option_counts(string line, string options) =>
        Assert.Equal(options, string.Join(' ', Options.Read(line.Split(' ')).Select(static option => $"{option.Key}={option.Value}")));
}
