namespace Festoria;

/// <summary>Helps to balance the game.</summary>
public sealed class GameAnalyticsManager() : Reporter<GameAnalyticsManager>("GameAnalytics", countsAll: true)
{
    protected override void Begin() => Send("start", ("custom dimension 01", Build));

    /// <summary>The player was given something, or used it up.</summary>
    public void LogResourceEventsForSource(string currency, int amount, string itemType, string itemId) => Resource("source", currency, amount, itemType, itemId);
    public void LogResourceEventsForSink(string currency, int amount, string itemType, string itemId) => Resource("sink", currency, amount, itemType, itemId);

    private void Resource(string flow, string currency, int amount, string itemType, string itemId) =>
        Send("resource", ("flow", flow), ("currency", currency), ("amount", amount), ("type", itemType), ("id", itemId));

    public void LogDesignEvents(string eventName)
    {
        Send(eventName);
        LumoLogger.Log(eventName);
    }

    public void LogDesignEvents(string eventName, float value)
    {
        Send(eventName, ("value", value));
        LumoLogger.Log($"{eventName},{value}");
    }
}
