namespace Festoria;

/// <summary>Helps to balance the game.</summary>
public sealed class GameAnalyticsManager() : Reporter<GameAnalyticsManager>("GameAnalytics", countsAll: true)
{
    protected override void Begin() => Send("start", ("custom dimension 01", Build));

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
