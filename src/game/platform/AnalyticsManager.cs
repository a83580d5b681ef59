namespace Festoria;

public sealed class AnalyticsManager() : Reporter<AnalyticsManager>("Firebase")
{
    protected override void Begin() => Send("app_open");

    public void LogDesignEvents(string eventName) => Send(eventName);
    public void LogEventWithParameters(string eventName, params ReadOnlySpan<(string Key, object Value)> data) => Send(eventName, data);

    /// <summary>Also tells how far the player is in the game.</summary>
    public void LogEventWithProgress(string eventName, params ReadOnlySpan<(string Key, object Value)> data) =>
        Send(eventName, [("Level", LevelManager.instance.Reached), ("sub_level", LevelManager.instance.GetTotalSublevel()), .. data]);

    /// <summary>The player has taken something that the game gives away.</summary>
    public void LogPrize(string eventName, ListOfItem prize) => LogEventWithProgress(eventName, ("rewared_Item", prize.rewaredItem.ToString()), ("rewared_Quantity", prize.rewaredAmount.ToString()));

    public void LogLevelStartEvent(long level, long subLevel) => Send("level_start", ("level", level), ("SubLevel", subLevel));
    public void LogLevelEndEvent(long level, long subLevel, bool hasWon) => Send("level_end", ("level", level), ("SubLevel", subLevel), ("success", hasWon.ToString()));
    public void LogEventEarnCurrencyFIrebase(int value, string virtualCurrencyName) =>
        Send("earn_virtual_currency", ("value", value), ("virtual_currency_name", virtualCurrencyName));
    public void LogEventSpendCurrencyFIrebase(int value, string virtualCurrencyName, string itemName) =>
        Send("spend_virtual_currency", ("item_name", itemName), ("value", value), ("virtual_currency_name", virtualCurrencyName));
}
