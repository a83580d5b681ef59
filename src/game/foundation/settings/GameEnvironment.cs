namespace Festoria;

/// <summary>Whether this is a developer's build, a build to be tested, or the players' own.</summary>
public enum GameEnvironment { DEVELOPMENT, STAGING, PRODUCTION }

/// <summary>The table "Environment".</summary>
public sealed class EnvironmentScriptableObject
{
    /// <summary>The players' build also when the table can't be read.</summary>
    public GameEnvironment environment { get; init; } = GameEnvironment.PRODUCTION;
}
