using Festoria.Engine;

namespace Festoria;

/// <summary>Destroys its object when a clip of its skeleton has played to the end.</summary>
public sealed class DestroyOnExit(string clip) : Component
{
    private float time;

    protected override void Step()
    {
        var skeleton = Node.Get<Skeleton>()!;
        if (skeleton.Clip != clip && time == 0) return;
        time += Clock.Delta * skeleton.Speed;
        if (time >= skeleton.LengthOf(clip)) Node.Destroy();
    }
}
