using Festoria.Engine;

namespace Festoria.Tests;

public sealed class DataManagerTests : IDisposable
{
    private readonly TestHost machine = new();
    private readonly World world;

    public DataManagerTests()
    {
        world = new(new Host { Content = "", Data = Path.Combine(machine.Folder, "player"), Log = machine.Problems.Add });
        world.Root.Add(new DataManager());
    }

    public void Dispose()
    {
        world.Root.DestroyNow();
        machine.Dispose();
    }

    [Fact]
    public void A_key_that_was_never_written_has_a_fixed_answer()
    {
        var data = DataManager.instance;
        Assert.Equal((0, 0f, "-1"), (data.GetIntPrefData("a"), data.GetFloatPrefData("a"), data.GetStringPrefData("a")));
        data.SetIntPrefData("int", 3);
        data.SetFloatPrefData("float", .5f);
        data.SetStringPrefData("text", null);
        Assert.Equal((3, .5f, ""), (data.GetIntPrefData("int"), data.GetFloatPrefData("float"), data.GetStringPrefData("text")));
    }

    [Fact]
    public void Files_are_read_back_by_their_first_line()
    {
        var data = DataManager.instance;
        data.WriteDataOnFile("note", "a long first text");
        data.WriteDataOnFile("note", "second");
        Assert.Equal("second", data.ReadDataFromFile("note"));
        data.WriteOnFileNew("note", "one\ntwo");
        Assert.Equal("one", data.ReadDataFromFile("note"));
        Assert.Equal("", data.ReadDataFromFile("missing"));
        Assert.Empty(machine.Problems);
    }

    [Fact]
    public void A_name_that_leads_out_of_the_players_folder_is_refused()
    {
        var secret = Path.Combine(machine.Folder, "player-secret");
        File.WriteAllText(secret, "kept");
        foreach (var name in (string[])["../player-secret", "inner/../../player-secret", secret])
        {
            DataManager.instance.WriteOnFileNew(name, "lost");
            Assert.Equal("", DataManager.instance.ReadDataFromFile(name));
            Assert.Equal(2, machine.Problems.RemoveAll(line => line.Contains(name)));
        }
        Assert.Equal("kept", File.ReadAllText(secret));
    }
}
