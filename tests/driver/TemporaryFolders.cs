namespace Festoria.Tests;

/// <summary>Folders for the data of players, for as long as this program runs. All of them lie in one folder, which goes when the program ends, however its tests went.</summary>
public static class TemporaryFolders
{
    private static readonly Lazy<DirectoryInfo> All = new(static () => Directory.CreateTempSubdirectory("festoria-"));
    private static int count;

    public static string Add() => All.Value.CreateSubdirectory($"{Interlocked.Increment(ref count)}").FullName;

    public static void Delete() { if (All.IsValueCreated) All.Value.Delete(recursive: true); }
}
