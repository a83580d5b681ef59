using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Shakes an object, first with all its might and then less and less, and leaves it as it was.</summary>
public sealed class ObjectShake : Component
{
    private const float Reach = .05f * Design.Unit, Degrees = 2;
    private (Node Node, Vector2 At, float Angle)? shaken;

    public bool shaking => shaken != null;

    /// <summary>Shakes an object. A call while a shake still runs does nothing.</summary>
    /// <param name="decreasePoint">Seconds that the shake has its full strength, and again seconds that it fades.</param>
    public void shakeGameObject(Node objectToShake, float shakeDuration, float decreasePoint)
    {
        if (shaking || !IsRunning) return;
        if (decreasePoint >= shakeDuration) { LumoLogger.Log("decreasePoint must be less than totalShakeDuration...Exiting"); return; }
        shaken = (objectToShake, objectToShake.At, objectToShake.Angle);
        Run(Shake(decreasePoint));
    }

    protected override void Disabled()
    {
        StopRoutines();
        PutBack();
    }

    private IEnumerator<Wait> Shake(float seconds)
    {
        for (var time = Clock.Delta; time < 2 * seconds; time += Clock.Delta)
        {
            if (Clock.Delta > 0) Jolt(MathF.Min(1, 2 - time / seconds));
            yield return Wait.Frame;
        }
        PutBack();
    }

    private void Jolt(float strength)
    {
        var (node, at, angle) = shaken!.Value;
        node.At = at + World.Random.InCircle() * Reach * strength;
        node.Angle = angle + (World.Random.NextSingle() * 2 - 1) * Degrees * strength;
    }

    private void PutBack()
    {
        if (shaken is not { } last) return;
        (last.Node.At, last.Node.Angle) = (last.At, last.Angle);
        shaken = null;
    }
}
