using System.Text;
using Festoria.Engine;

namespace Festoria;

/// <summary>Reads and writes preferences, and files of the player's folder. A preference that was never written reads as 0, or "-1" for a text.</summary>
public sealed class DataManager : Manager<DataManager>
{
    public int GetIntPrefData(string key) => World.Preferences.GetInt(key);
    public void SetIntPrefData(string key, int value) => World.Preferences.SetInt(key, value);

    public float GetFloatPrefData(string key) => World.Preferences.GetFloat(key);
    public void SetFloatPrefData(string key, float value) => World.Preferences.SetFloat(key, value);

    public string GetStringPrefData(string key) => World.Preferences.GetText(key, missing: "-1");
    public void SetStringPrefData(string key, string? value) => World.Preferences.SetText(key, value ?? "");

    /// <summary>Writes a text and a line end to a file of the player's folder.</summary>
    public void WriteDataOnFile(string fileName, string text) => WriteOnFileNew(fileName, text + "\n");

    /// <summary>Writes a text as it is to a file of the player's folder.</summary>
    public void WriteOnFileNew(string fileName, string text)
    {
        if (PathOf(fileName) is not { } path) return;
        try { World.Host.Disk.Write(path, Encoding.UTF8.GetBytes(text)); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { World.Log($"{fileName} could not be written: {problem.Message}"); }
    }

    /// <summary>The first line of a file of the player's folder; an empty text when there is no such file or it can't be read.</summary>
    public string ReadDataFromFile(string fileName)
    {
        if (PathOf(fileName) is not { } path || !World.Host.Disk.Exists(path)) return "";
        try { return new StringReader(Encoding.UTF8.GetString(World.Host.Disk.Read(path))).ReadLine() ?? ""; }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { World.Log($"{fileName} could not be read: {problem.Message}"); return ""; }
    }

    private string? PathOf(string fileName)
    {
        var folder = Path.GetFullPath(Path.Join(World.Host.Data, "/"));
        var path = Path.GetFullPath(Path.Combine(folder, fileName));
        if (path.StartsWith(folder, StringComparison.Ordinal)) return path;
        World.Log($"{fileName} is no file of the player's folder");
        return null;
    }
}
