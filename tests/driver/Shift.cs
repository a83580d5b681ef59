using Festoria.Engine;

namespace Festoria.Tests;

/// <summary>A level that runs, for whoever wants to play or to watch it.</summary>
public sealed class Shift : IDisposable
{
    /// <param name="level">Counted from 1, as on the map.</param>
    /// <param name="part">Counted from 1.</param>
    /// <param name="before">Called before the level opens, for upgrades and boosters.</param>
    public Shift(int level, int part = 1, Action? before = null, DrawList? canvas = null)
    {
        Player = new Player(canvas: canvas).AtTheTitle();
        var levels = LevelManager.instance;
        levels.OpenWorld();
        levels.regions[0].levelsData[level - 1].subLevelIndex = part - 1;
        before?.Invoke();
        levels.LoadLevel(level - 1);
        Player.RunUntil(static () => GamePlayManager.instance is { currentGameState: GameState.RUNNING }, 5, "level");
        Player.RunUntil(() => !Player.See(nameof(LoadingView)), 5, "end of loading");
    }

    public Player Player { get; }

    public void Dispose()
    {
        Player.Dispose();
        Assert.Empty(Player.Problems);
    }
}
