using Festoria.Engine;

namespace Festoria;

/// <summary>Lights the dish onto which a tap would put something, as long as the pointer rests on the bowl or the station that has it.</summary>
public sealed class Aim : Component
{
    private RestaurantItem? piece;
    private ServingPlate[] lit = [];

    /// <param name="over">Whether the pointer came, or left.</param>
    public void Hovered(RestaurantItem by, bool over)
    {
        if (over) piece = by;
        else if (piece == by) piece = null;
    }

    /// <summary>By now the dishes stand where the tap of the next frame will find them.</summary>
    protected override void LateStep()
    {
        if (piece == null && lit.Length == 0) return;
        ServingPlate[] next = piece != null && RestaurantItem.IsKitchenOpen && !TutorialManager.IsTeaching ? [.. piece.Targets] : []; // a lesson points by itself
        foreach (var plate in lit) if (!next.Contains(plate)) plate.IsAimedAt = false;
        foreach (var plate in next) plate.IsAimedAt = true;
        lit = next;
    }
}

/// <summary>A rim of light around a plate, in its shape.</summary>
internal sealed class PlateLight(Picture plate) : Component
{
    private const float Fade = .15f;
    private readonly Picture[] rims = [.. new[] { 1.08f, 1.12f, 1.16f }.Select(wider => new Picture(plate.Sprite) { Scale = wider, IsEnabled = false })];
    private Tween? fading;
    private float strength;

    public bool IsOn
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            var (from, to) = (strength, value ? 1 : 0);
            fading?.Stop();
            fading = World.Tweens.Play(Node, Fade, t => Shine(from + (to - from) * t), real: true);
        }
    }

    protected override void Created() { foreach (var rim in rims) Node.Add(rim); }

    private void Shine(float strength)
    {
        this.strength = strength;
        foreach (var rim in rims) (rim.IsEnabled, rim.Tint) = (strength > 0, Colour.White.AsLight() * strength);
    }
}
