using Festoria.Engine;

namespace Festoria;

/// <summary>A glass on the tray of a drink machine.</summary>
public abstract class Glass : Component
{
    /// <summary>The drink in it, or none.</summary>
    public FoodItem? foodItem { get; private set; }
    public bool isEmpty => foodItem == null;
    /// <summary>The empty glass; a drink brings its own.</summary>
    public Picture spriteRenderer { get; set; } = null!;

    /// <summary>Rises from a hot drink; others have none.</summary>
    protected virtual Particles? Steam => null;

    protected override void Created() { if (Steam != null) Node.Add(Steam).At = new(-4, 34); }

    /// <summary>Takes a drink, which is poured into it at once.</summary>
    public void ServeOnColaDish(Dispenser from)
    {
        foodItem = (FoodItem)from.eatablePrefab.Copy(Node);
        foodItem.HopFrom(from.Node.WorldAt);
        spriteRenderer.IsEnabled = false;
        Steam?.Play();
    }

    /// <summary>Gives the drink to who ordered it.</summary>
    /// <returns>Whether anybody did.</returns>
    public bool ServeColaToCustomer()
    {
        if (isEmpty || CustomersManager.instance?.CanGiveFoodItem(foodItem!) != true) return false;
        foodItem = null;
        spriteRenderer.IsEnabled = true;
        Steam?.Stop();
        return true;
    }
}

/// <summary>A glass that steams while it is full.</summary>
public abstract class HotGlass : Glass
{
    protected override Particles? Steam { get; } = Sprays.Steam(46, 64, always: false);
}
