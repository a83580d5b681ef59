namespace Festoria.Tests;

public sealed class TempoTests
{
    [Fact]
    public void Guests_hurry_a_quick_hand_and_wait_again_for_who_has_lost()
    {
        using var player = new Player(level: 20).AtTheTitle();
        Assert.True(LevelManager.instance.LoadLevel(19));
        Assert.Equal(1, Tempo.instance.Patience);
        var last = After(.8f, Deed.LevelWon);
        for (var round = 0; round < 20; round++)
        {
            var next = After(.8f, Deed.LevelWon);
            Assert.InRange(next, .4f, last);
            last = next;
        }
        Assert.True(After(.1f, Deed.LevelWon) > last); // that was close
        Assert.True(After(.8f, Deed.LevelLost) > last * 1.4f);
        After(0, Deed.LevelLost);
        Assert.Equal(1, After(0, Deed.LevelLost));

        float After(float patience, Deed end)
        {
            Deeds.Tell(Deed.LevelBegun);
            Tempo.instance.OnServed(1);
            Tempo.instance.OnServed(patience);
            Deeds.Tell(end);
            return Tempo.instance.Patience;
        }
    }
}
