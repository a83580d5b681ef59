namespace Festoria.Tests;

public sealed class NoticeTests
{
    [Fact]
    public void A_damaged_save_is_kept_and_the_player_reads_one_sentence_about_it()
    {
        var folder = Directory.CreateTempSubdirectory("festoria-").FullName;
        File.WriteAllText(Path.Combine(folder, "preferences.json"), "damaged");
        using var player = new Player(folder).AtTheTitle();
        player.Run(.5f);
        Assert.True(player.See("Your progress could not be read, so you start afresh."));
        player.Tap("OK");
        player.Run(.5f);
        Assert.False(player.See("OK"));
        player.World.Preferences.SaveNow();
        Assert.Contains(Directory.GetFiles(folder), file => File.ReadAllText(file) == "damaged");
    }
}
