using Festoria.Engine;

namespace Festoria;

/// <summary>Opens pages in the player's browser and letters in the mail program.</summary>
public static class OpenUrl
{
    /// <summary>Opens an address of the web or of mail. Any other could make the system start a program. A player without a network is told so.</summary>
    public static void OpenURL(this World world, string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https" or "mailto")) world.Log($"this is no address to open: {url}");
        else if (Platform.instanceOrNull is { IsOnline: false }) UIManager.instanceOrNull?.initialUI?.ShowNoInternetNotice();
        else
        {
            try { world.Host.Open(address.AbsoluteUri); }
            catch (Exception problem) { world.Log($"{url} could not be opened: {problem.Message}"); }
        }
    }
}
