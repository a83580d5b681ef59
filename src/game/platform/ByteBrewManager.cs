using Festoria.Engine;

namespace Festoria;

/// <summary>Reports to the service that follows how far players get, from the game that they have.</summary>
public sealed class ByteBrewManager : Manager<ByteBrewManager>
{
    private const string Service = "ByteBrew";

    public void LogDesignEvent(string eventName) => Send(eventName);
    public void LogDesignEvent(string eventName, float value) => Send(eventName, ("value", value));
    public void LogDesignEvent(string eventName, string value) => Send(eventName, ("value", value));

    public void LogProgressionStartEvent(string level, string subLevel) => Send("Started", ("environment", level), ("stage", subLevel));
    public void LogProgressionCompleteEvent(string level, string subLevel) => Send("Completed", ("environment", level), ("stage", subLevel));
    public void LogProgressionFailEvent(string level, string subLevel) => Send("Failed", ("environment", level), ("stage", subLevel));

    private static void Send(string name, params ReadOnlySpan<(string, object)> data)
    {
        if (Constant.instance.env == GameEnvironment.PRODUCTION) Platform.instance.Report(Service, name, data);
    }
}
