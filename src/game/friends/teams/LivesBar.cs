using Festoria.Engine;

namespace Festoria;

/// <summary>The player's lives, and whether there is room for those in the letters.</summary>
public sealed class LivesBar : Display<int>
{
    private const float Heart = 66;

    protected override int Now => EnergyManager.instance.energyAmount;

    protected override void Show()
    {
        var most = EnergyManager.maxEnergyAmount;
        Node.Add(new Picture("panel/inset") { Size = new(1130, 92) });
        for (var i = 0; i < most; i++) Node.Add(new Picture("icon/heart", 58) { At = new((i + .5f) * Heart - 535, 0), Tint = i < Now ? Colour.White : Colour.White * .22f });
        Phrase words = (most - Now) switch
        {
            <= 0 => "Your lives are full. The letters wait for you.",
            1 => "There's room for one more life.",
            var room => (Phrase)$"There's room for {room} more lives.",
        };
        Node.Add(new Label(words, TextStyles.Body) { Width = 740, Pivot = new(0, .5f), At = new(most * Heart - 505, 2) });
    }
}
