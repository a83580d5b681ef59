using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Lets pictures fly to a place one after the other: what a player has bought flies to the shop's button.</summary>
public sealed class LerpMultipleImages : Component
{
    private readonly List<Tween> flights = [];
    private Vector2[] startPositions = [];

    public required Picture[] images { get; init; }
    public required Node shopIcon { get; set; }
    /// <summary>The curves of the flight and of the picture's size. Both may overshoot.</summary>
    public Curve animationCurve { get; init; } = Curve.In;
    public Curve scaleCurve { get; init; } = Curve.Linear;
    /// <summary>Seconds of a flight, between two starts, and after the last start.</summary>
    public float speed { get; init; } = .6f;
    public float waitTimeForEach { get; init; } = .15f;
    public float waitTimeForAnimation { get; init; } = .6f;
    public Gradient iconGradient { get; init; } = new((0, Colour.White), (.8f, Colour.White), (1, default));
    public Vector2 startScale { get; init; } = Vector2.One;
    public Vector2 maximumScale { get; init; } = new(.4f);

    public void PlayAnimation(Action? OnDoneAction = null)
    {
        Stop();
        SetPositions();
        Run(OneByOne(OnDoneAction));
    }

    public void SetPositions() => startPositions = [.. images.Select(static image => image.Node.WorldAt)];

    protected override void Disabled() => Stop();

    private void Stop()
    {
        StopRoutines();
        if (flights.Count > 0) PutBack();
        foreach (var flight in flights) flight.Stop();
        flights.Clear();
    }

    private IEnumerator<Wait> OneByOne(Action? done)
    {
        for (var i = 0; i < images.Length; i++)
        {
            flights.Add(Fly(images[i], startPositions[i], shopIcon.WorldAt));
            yield return Wait.Seconds(waitTimeForEach);
        }
        yield return Wait.Seconds(waitTimeForAnimation);
        PutBack();
        flights.Clear();
        done?.Invoke();
    }

    private void PutBack() { for (var i = 0; i < images.Length; i++) (images[i].Node.WorldAt, images[i].Tint) = (startPositions[i], iconGradient.At(0)); }

    private Tween Fly(Picture image, Vector2 from, Vector2 to) => World.Tweens.Play(image.Node, speed, t =>
    {
        image.Node.WorldAt = from + (to - from) * animationCurve.At(t);
        image.Node.Scale = startScale + (maximumScale - startScale) * scaleCurve.At(t);
        image.Tint = iconGradient.At(t);
    }, Curve.Linear);
}
