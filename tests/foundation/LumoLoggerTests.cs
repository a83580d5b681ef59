namespace Festoria.Tests;

public sealed class LumoLoggerTests : IDisposable
{
    public void Dispose() => (LumoLogger.Write, LumoLogger.gameEnvironment) = (null, default);

    [Theory]
    [InlineData(GameEnvironment.DEVELOPMENT, "info: a, warning: b")]
    [InlineData(GameEnvironment.STAGING, "")]
    [InlineData(GameEnvironment.PRODUCTION, "")]
    public void Only_a_development_build_writes_lines(GameEnvironment environment, string expected)
    {
        var lines = new List<string>();
        (LumoLogger.Write, LumoLogger.gameEnvironment) = (lines.Add, environment);
        LumoLogger.Log("a");
        LumoLogger.LogWarning("b");
        Assert.Equal(expected, string.Join(", ", lines));
        LumoLogger.Write = null;
        LumoLogger.Log("nobody is there");
    }
}
