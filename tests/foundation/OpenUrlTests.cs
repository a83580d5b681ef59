using Festoria.Engine;

namespace Festoria.Tests;

public sealed class OpenUrlTests : IDisposable
{
    private readonly TestHost machine = new();
    public void Dispose() => machine.Dispose();

    [Theory]
    [InlineData("https://festoria.example/redirect?name=festoria", true)]
    [InlineData("http://festoria.example", true)]
    [InlineData("mailto:help@festoria.example?subject=Feedback", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("C:\\Windows\\System32\\calc.exe", false)]
    [InlineData("shell:startup", false)]
    [InlineData("", false)]
    public void Only_addresses_of_the_web_and_of_mail_are_opened(string address, bool opens)
    {
        var opened = new List<string>();
        var world = new World(new Host { Content = "", Data = machine.Folder, Log = machine.Problems.Add, Open = opened.Add });
        world.OpenURL(address);
        Assert.Equal((opens ? 1 : 0, opens ? 0 : 1), (opened.Count, machine.Problems.Count));
    }
}
