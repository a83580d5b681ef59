namespace Festoria;

/// <summary>For whom the game was built.</summary>
public enum GameEnvironment { DEVELOPMENT, STAGING, PRODUCTION }

/// <summary>The table "Environment".</summary>
public sealed class EnvironmentScriptableObject
{
    /// <summary>A table that cannot be read must not give players a developer's game.</summary>
    public GameEnvironment environment { get; init; } = GameEnvironment.PRODUCTION;
}
