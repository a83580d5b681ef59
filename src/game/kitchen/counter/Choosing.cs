using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Lets the player choose the dish for a topping: what his tap has put onto one goes on with the pointer, to the dish on which he lets it go. Anywhere else it hops back.</summary>
public sealed class Choosing(RestaurantItem piece) : Component, IDrag
{
    private ServingPlate? plate;
    private Ingredient[] before = [];
    private Ingredient? topping;

    /// <summary>The tap comes next. After it one thing more lies on that plate.</summary>
    public void Held()
    {
        plate = piece.Targets.ToArray() is [var only] ? only : null;
        before = [.. plate?.currentFoodItem?.ingredients ?? []];
    }

    public void DragStarted(Vector2 by)
    {
        topping = TutorialManager.IsTeaching ? null : plate?.currentFoodItem?.ingredients.Except(before).FirstOrDefault();
        if (topping == null) return;
        plate!.currentFoodItem!.Remove(topping);
        piece.kitchen.Node.Add(topping);
        topping.TakeOff();
        piece.kitchen.aim.Carried = topping;
    }

    public void Dragged(Vector2 by) => topping?.Node.WorldAt = World.Input.Pointer;

    public void DragEnded()
    {
        if (topping == null) return;
        var from = topping.Node.WorldAt;
        if (piece.kitchen.aim.Taker?.AddIngredient(topping) == true || plate!.AddIngredient(topping)) topping.HopFrom(from);
        else topping.DeSpawnSelf(); // a guest has got the dish meanwhile
        topping = piece.kitchen.aim.Carried = null;
    }

    public void Wheeled(float lines) { }
}
