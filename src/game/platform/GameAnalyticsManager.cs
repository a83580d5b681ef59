using Festoria.Engine;

namespace Festoria;

/// <summary>Reports to the service that helps to balance the game, from every build.</summary>
public sealed class GameAnalyticsManager : Manager<GameAnalyticsManager>
{
    private const string Service = "GameAnalytics";

    public void LogDesignEvents(string eventName)
    {
        Platform.instance.Report(Service, eventName);
        LumoLogger.Log(eventName);
    }

    public void LogDesignEvents(string eventName, float value)
    {
        Platform.instance.Report(Service, eventName, ("value", value));
        LumoLogger.Log($"{eventName},{value}");
    }
}
