namespace Festoria;

/// <summary>Fetches files from outside.</summary>
public interface IDownloads
{
    /// <summary>Is called aside, and may take its time.</summary>
    /// <exception cref="IOException">The file can't be had.</exception>
    byte[] Fetch(string url);
}

/// <summary>Offers nothing: all that the game needs is shipped with it.</summary>
public sealed class NoDownloads : IDownloads
{
    public byte[] Fetch(string url) => throw new IOException($"nobody offers {url}");
}

/// <summary>Offers the files of a folder, by the last part of their address.</summary>
public sealed class FolderDownloads(string folder) : IDownloads
{
    public byte[] Fetch(string url) => File.ReadAllBytes(Path.Combine(folder, Path.GetFileName(new Uri(url).LocalPath)));
}
