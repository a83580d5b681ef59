using Festoria.Engine;

namespace Festoria;

/// <summary>Opens pages in the player's browser and letters in the mail program.</summary>
public sealed class OpenUrl : Component
{
    /// <summary>Opens only addresses of the web and of mail: the system would start a program for others.</summary>
    public void OpenURL(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https" or "mailto"))
        {
            World.Log($"this is no address to open: {url}");
            return;
        }
        try { World.Host.Open(address.AbsoluteUri); }
        catch (Exception problem) { World.Log($"{url} could not be opened: {problem.Message}"); }
    }
}
