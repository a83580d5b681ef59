using System.Numerics;
using Festoria.Engine;

namespace Festoria.Tiles;

public sealed class TileRules() : PuzzleRules("panel/inset")
{
    private const float Width = 112;
    private static readonly string[] Foods = ["lemon", "carrot", "blueberries", "broccoli", "sushi", "eggplant", "doughnut"];

    protected override void ExplainAll()
    {
        var pile = new Node("pile");
        foreach (var x in new[] { -60, 60 }) pile.Add(Draw("lemon", new(x, 42))).Node.Add(new Picture("tile/shade", Width));
        pile.Add(Draw("strawberry", new(0, -34)));
        Explain("Take free tiles.", pile);
        var three = new Node("three") { Scale = new(.82f) };
        for (var i = -1; i <= 1; i++) three.Add(Draw("strawberry", new(118 * i, 0)));
        Explain("Three alike vanish.", three);
        Explain("Never fill the tray!", new TrayPicture([.. Foods.Select(static food => "tile/food/" + food)]) { Scale = .37f }.Node);
    }

    private static Picture Draw(string food, Vector2 at)
    {
        var tile = TileView.Draw("tile/food/" + food, Width);
        tile.At = at;
        return tile;
    }
}
