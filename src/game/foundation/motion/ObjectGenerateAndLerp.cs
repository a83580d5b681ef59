using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>Lets copies of an object stream from one place to another on real time. A copy that arrives begins anew.</summary>
public sealed class ObjectGenerateAndLerp : Component
{
    private readonly List<Node> objectList = [];

    public required Func<Node> objectToGenerate { get; init; }
    /// <summary>The object that holds the copies.</summary>
    public required Node parent { get; init; }
    public required Node startPoint { get; init; }
    public required Node endPoint { get; init; }
    public Spread maximumObjectsToGenerate { get; init; } = 5;
    /// <summary>Seconds from one to the next.</summary>
    public Spread generatingTimeDifference { get; init; } = .3f;
    public Spread startSize { get; init; } = 1;
    /// <summary>Pixels a second.</summary>
    public Spread speed { get; init; } = 300;
    /// <summary>How far from the start a copy may begin.</summary>
    public Spread generateOffset { get; init; } = 0;
    /// <summary>How near to the end a copy begins anew.</summary>
    public float regenerateDistance { get; init; } = 10;
    public bool animateOnEnable { get; init; } = true;

    protected override void Enabled() { if (animateOnEnable) StartAniamtion(); }

    public void StartAniamtion()
    {
        Stop();
        Run(Generate());
    }

    public void Stop()
    {
        StopRoutines();
        objectList.Clear();
        parent.Clear();
    }

    protected override void Step()
    {
        var end = endPoint.WorldAt;
        foreach (var copy in objectList)
            if (Vector2.Distance(copy.WorldAt, end) <= regenerateDistance) PutAtStart(copy);
            else copy.WorldAt = copy.WorldAt.Toward(end, speed.Draw(World.Random) * Clock.RealDelta);
    }

    private IEnumerator<Wait> Generate()
    {
        for (var i = 0; i < (int)maximumObjectsToGenerate.Draw(World.Random); i++)
        {
            var copy = parent.Add(objectToGenerate());
            PutAtStart(copy);
            objectList.Add(copy);
            yield return Wait.RealSeconds(generatingTimeDifference.Draw(World.Random));
        }
    }

    private void PutAtStart(Node copy)
    {
        copy.WorldAt = startPoint.WorldAt + World.Random.InCircle() * generateOffset.Draw(World.Random);
        copy.Scale = new(startSize.Draw(World.Random));
    }
}
