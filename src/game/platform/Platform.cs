using Festoria.Engine;

namespace Festoria;

/// <summary>
/// The services outside the game. Each is a small interface with a stand-in beside it that needs no network, so that the game is whole without any of them.
/// What a service is asked it answers on a later frame, on the game's thread: <see cref="Jobs"/> does that. One that fails is named in the log and never throws into the game.
/// </summary>
public sealed class Platform : Manager<Platform>
{
    /// <summary>Whether the world outside can be reached. On while everything that is asked out there is answered by a stand-in.</summary>
    public bool IsOnline { get; set; } = true;

    public IDevice Device { get; init; } = new ThisMachine();
    public IAnalytics Analytics { get; init; } = new EventRing();
    public IDownloads Downloads { get; set; } = new NoDownloads();
    public IAds Ads { get; set; } = new NoAds();

    /// <summary>Reports something that the player did.</summary>
    public void Report(string service, string name, params ReadOnlySpan<(string Key, object Value)> data)
    {
        try { Analytics.Send(service, name, data); }
        catch (Exception problem) { World.LogOnce($"{service} took no report: {problem.Message}"); }
    }
}
