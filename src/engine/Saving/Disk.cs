namespace Festoria.Engine;

/// <summary>The few things that saving does with files. A test puts its own in their place and lets the machine stop between any two, or within one.</summary>
public class Disk
{
    public virtual bool Exists(string path) => File.Exists(path);

    public virtual byte[] Read(string path) => File.ReadAllBytes(path);

    public virtual void Write(string path, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, content);
    }

    /// <summary>Returns once the content of a file has left the machine's memory: after a power cut it is still there.</summary>
    public virtual void Flush(string path)
    {
        using var file = File.OpenHandle(path, FileMode.Open, FileAccess.Write);
        RandomAccess.FlushToDisk(file);
    }

    /// <summary>Gives a file a name that no other has.</summary>
    public virtual void Rename(string path, string name) => File.Move(path, name);

    /// <summary>Puts a file in the place of another, which stays as the backup.</summary>
    public virtual void Swap(string path, string place, string backup)
    {
        if (File.Exists(place)) File.Replace(path, place, backup, ignoreMetadataErrors: true);
        else File.Move(path, place);
    }

    /// <summary>Whether a failure may pass in a moment: on Windows a virus scanner opens every new file and keeps others out meanwhile.</summary>
    public virtual bool IsPassing(Exception problem) => OperatingSystem.IsWindows() && problem is IOException or UnauthorizedAccessException;
}
