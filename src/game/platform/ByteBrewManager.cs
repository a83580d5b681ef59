namespace Festoria;

/// <summary>Follows how far players get.</summary>
public sealed class ByteBrewManager() : Reporter<ByteBrewManager>("ByteBrew")
{
    protected override void Begin() => Send("start", ("Envrironment", Build));

    public void LogDesignEvent(string eventName, params ReadOnlySpan<(string Key, object Value)> eventDict) => Send(eventName, eventDict);
    public void LogDesignEvent(string eventName, float value) => Send(eventName, ("value", value));
    /// <summary>Also tells how far the player is in the game.</summary>
    public void LogEventWithLevel(string eventName, params ReadOnlySpan<(string Key, object Value)> data) => Send(eventName, [.. data, .. Progress]);
    /// <summary>The same, and what he has.</summary>
    public void LogEventWithProgress(string eventName, params ReadOnlySpan<(string Key, object Value)> data) =>
        Send(eventName, [.. data, .. Progress, ("Coins", PlayerManager.instance.SecondaryCurrency), ("Gems", PlayerManager.instance.PrimaryCurrency)]);
    private static (string, object)[] Progress => [("Level", LevelManager.instance.Reached), ("TotalSubLevels", LevelManager.instance.GetTotalSublevel())];

    public void LogProgressionStartEvent(string level, string subLevel) => Send("Started", ("environment", level), ("stage", subLevel));
    public void LogProgressionCompleteEvent(string level, string subLevel) => Send("Completed", ("environment", level), ("stage", subLevel));
    public void LogProgressionFailEvent(string level, string subLevel) => Send("Failed", ("environment", level), ("stage", subLevel));
}
