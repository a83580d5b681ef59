namespace Festoria.Tests;

public sealed class ScaleTests
{
    private readonly TestSpeaker speaker = new();

    [Fact]
    public void Dishes_in_a_row_and_the_stars_of_a_win_climb_a_scale_before_the_music_returns()
    {
        using var shift = new Shift(part: 3, speaker: speaker);
        for (var i = 0; i < 6; i++)
        {
            GameView.instance.comboManager.OnItemServed(default);
            shift.Player.Run(.2f);
        }
        Assert.Equal(["Served1", "Served2", "Combo1", "Combo2", "Combo3", "Served1"],
            speaker.Played.Select(v => v.Name).Where(static n => n.StartsWith("Served") || n.StartsWith("Combo")));
        Constant.instance.env = GameEnvironment.DEVELOPMENT;
        shift.Player.Press(Engine.Key.Space);
        shift.Player.RunUntil(() => speaker.Sounding.Contains("Star3"), 15, "third star");
        Assert.Equal(["Star1", "Star2", "Star3"], speaker.Played.Select(v => v.Name).Where(static n => n.StartsWith("Star")));
        Assert.DoesNotContain("RestaurantMusic-Mexico", speaker.Sounding);
        shift.Player.RunUntil(() => speaker.Sounding.Contains("LevelScreen-Mexico"), 5, "music after the fanfare");
    }
}
