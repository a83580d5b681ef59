using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Presents a thing that has just become available: a circle turns around it, then it bursts into light.</summary>
public sealed class NewItemEffect : Component
{
    public Particles[] circleTrails { get; init; } = [];
    /// <summary>The circle: an object with a scale and a turn that run along curves.</summary>
    public required Node circleController { get; init; }
    public required Particles finalBlast { get; init; }
    /// <summary>Seconds before the circle, and from there to the blast.</summary>
    public float delay { get; init; } = 1;
    public float waitTime { get; init; } = 1;

    protected override void Begin() => Stop();

    /// <param name="inWordPosition">Whether the place is given in the space of the world, not of the parent.</param>
    public void Play(Vector2 playPosition, bool inWordPosition)
    {
        if (inWordPosition) Node.WorldAt = playPosition;
        else At = playPosition;
        Play();
    }

    public void Play()
    {
        Stop();
        Run(Show());
    }

    public void Stop()
    {
        StopRoutines();
        foreach (var trail in circleTrails) trail.Stop();
        Circle(shown: false);
        finalBlast.Stop();
    }

    private IEnumerator<Wait> Show()
    {
        yield return Wait.Seconds(delay);
        Circle(shown: true);
        foreach (var trail in circleTrails) trail.Play();
        yield return Wait.Seconds(waitTime);
        finalBlast.Play();
        circleController.IsActive = false;
    }

    private void Circle(bool shown)
    {
        circleController.IsActive = shown;
        circleController.Get<AnimateScaleWithCurve>()?.IsEnabled = shown;
        circleController.Get<RotateWithCurve>()?.IsEnabled = shown;
    }
}
