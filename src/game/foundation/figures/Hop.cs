using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Lets an object jump when it is tapped, with a sound. An object that walks goes on meanwhile.</summary>
public sealed class Hop(float height, Action sound) : Component, ITouch
{
    private float up;

    public void Pressed(Vector2 at)
    {
        sound();
        World.Tweens.Play(Node, .32f, t => Rise(height * MathF.Sin(t * MathF.PI)), Curve.Linear);
    }

    private void Rise(float to)
    {
        At += new Vector2(0, to - up);
        up = to;
    }
}
