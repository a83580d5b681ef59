using Festoria.Engine;

namespace Festoria;

/// <summary>Sends reports to one of the services that count what players do.</summary>
/// <param name="countsAll">Reports are also sent by builds that are only tested.</param>
public abstract class Reporter<T>(string service, bool countsAll = false) : Manager<T> where T : Reporter<T>
{
    protected void Send(string name, params ReadOnlySpan<(string Key, object Value)> data)
    {
        if (countsAll || Constant.instance.env == GameEnvironment.PRODUCTION) Platform.instance.Report(service, name, data);
    }

    /// <summary>The build as the services know it.</summary>
    protected static string Build => Constant.instance.env == GameEnvironment.DEVELOPMENT ? "Development" : "Production";
}
