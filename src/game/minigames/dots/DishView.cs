using Festoria.Engine;

namespace Festoria.Dots;

/// <summary>A dish between four dots, with what it is worth. Who closes its square has it on a plate of his colour.</summary>
public sealed class DishView : Component
{
    private static readonly string[] Dishes = ["croissant", "doughnut", "pizza", "birthday-cake"], Plates = ["dots/square-a", "dots/square-b"], Edges = ["#8f1a26", "#174f92"];
    private readonly Picture plate, dish;
    private readonly Label worth;

    public DishView(int points)
    {
        plate = Node.Add(new Picture("", 165));
        dish = Node.Add(new Picture("dots/food/" + Dishes[Array.IndexOf(DotGame.Points, points)], 108) { At = new(0, 18) });
        worth = Node.Add(new Label($"{points}", TextStyles.Caption with { Edge = "#1f4036" }) { At = new(0, -52), Order = 1 }); // all letters after all pictures are drawn at once
    }

    /// <summary>Puts the dish on the plate of a player.</summary>
    public void Serve(int player, bool atOnce = false)
    {
        (plate.Sprite, plate.Size) = (Plates[player], new(165));
        worth.Style = TextStyles.Number with { Edge = Edges[player] };
        worth.At = new(0, -44);
        if (atOnce) return;
        World.Tweens.Play(plate.Node, .45f, t => plate.Scale = t, Curve.OutBack);
        World.Tweens.Play(dish.Node, .45f, t => dish.At = new(0, 18 + 70 * MathF.Sin(t * MathF.PI)), Curve.Linear).Ended = () => dish.Node.Squash();
    }
}
