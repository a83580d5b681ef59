namespace Festoria.Tests;

/// <summary>Takes files from a folder on this machine, by the last part of their address.</summary>
public sealed class FolderDownloads(string folder) : IDownloads
{
    public byte[] Fetch(string url) => File.ReadAllBytes(Path.Combine(folder, Path.GetFileName(new Uri(url).LocalPath)));
}
