using Festoria.Engine;

namespace Festoria;

/// <summary>Reports of the game that players have; those who try it out are not counted.</summary>
public sealed class AnalyticsManager : Manager<AnalyticsManager>
{
    private const string Service = "Firebase";

    public void LogEvent(string eventName) => Send(eventName);
    public void LogDesignEvents(string eventName) => Send(eventName);
    public void LogEventWithParameters(string eventName, params ReadOnlySpan<(string Key, object Value)> data) => Send(eventName, data);

    public void LogLevelStartEvent(long level, long subLevel) => Send("level_start", ("level", level), ("SubLevel", subLevel));
    public void LogLevelEndEvent(long level, long subLevel, bool hasWon) => Send("level_end", ("level", level), ("SubLevel", subLevel), ("success", hasWon.ToString()));
    public void LogEventEarnCurrencyFIrebase(int value, string virtualCurrencyName) => Send("earn_virtual_currency", ("value", value), ("virtual_currency_name", virtualCurrencyName));
    public void LogEventSpendCurrencyFIrebase(int value, string virtualCurrencyName, string itemName) =>
        Send("spend_virtual_currency", ("item_name", itemName), ("value", value), ("virtual_currency_name", virtualCurrencyName));

    private static void Send(string name, params ReadOnlySpan<(string, object)> data)
    {
        if (Constant.instance.env == GameEnvironment.PRODUCTION) Platform.instance.Report(Service, name, data);
    }
}
