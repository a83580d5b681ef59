using System.Text;
using System.Xml.Linq;

namespace Festoria.Desktop;

/// <summary>The scheduler of Windows, which runs a command at its time. The game has one task there: a newer one takes its place.</summary>
public static class Scheduler
{
    private static readonly XNamespace Space = "http://schemas.microsoft.com/windows/2004/02/mit/task";

    /// <param name="file">A place for what the scheduler reads.</param>
    /// <param name="command">A program, and what it is started with. A path needs quotation marks, and can't have any in it.</param>
    /// <returns>The command that tells the scheduler.</returns>
    public static string[] At(DateTimeOffset time, string file, string[] command)
    {
        var task = Task(time, command[0], string.Join(' ', command[1..].Select(static part => $"\"{part}\"")));
        File.WriteAllText(file, $"{task}", Encoding.Unicode); // it takes no other
        return ["schtasks.exe", "/create", "/f", "/tn", "Festoria", "/xml", file];
    }

    /// <summary>A machine that is off at that time catches up within a day. Then the task is gone.</summary>
    private static XElement Task(DateTimeOffset time, string program, string arguments) =>
        Field("Task", new XAttribute("version", "1.2"),
            Field("Triggers", Field("TimeTrigger", Field("StartBoundary", $"{time.LocalDateTime:s}"), Field("EndBoundary", $"{time.LocalDateTime.AddDays(1):s}"))),
            Field("Principals", Field("Principal", new XAttribute("id", "player"), Field("UserId", $@"{Environment.UserDomainName}\{Environment.UserName}"),
                Field("LogonType", "InteractiveToken"))),
            Field("Settings", Field("DisallowStartIfOnBatteries", false), Field("StopIfGoingOnBatteries", false),
                Field("StartWhenAvailable", true), Field("DeleteExpiredTaskAfter", "PT0S")),
            Field("Actions", new XAttribute("Context", "player"), Field("Exec", Field("Command", program), Field("Arguments", arguments))));

    private static XElement Field(string name, params object[] content) => new(Space + name, content);
}
