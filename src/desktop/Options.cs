namespace Festoria.Desktop;

public static class Options
{
    /// <summary>What a folder says to the game in it: a file server.txt names the server, for friends who just start the game.</summary>
    public static string[] In(string folder) => Path.Combine(folder, "server.txt") is var file && File.Exists(file) ? ["--server", File.ReadAllText(file).Trim()] : [];

    /// <summary>Reads what the game was started with: names, and behind each its value. Of a name that comes twice the last one counts.</summary>
    public static Dictionary<string, string> Read(string[] args) =>
        args.Chunk(2).Where(static pair => pair.Length == 2).GroupBy(static pair => pair[0], static pair => pair[1]).ToDictionary(static same => same.Key, static same => same.Last());
}
