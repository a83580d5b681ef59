using Festoria.Engine;

namespace Festoria;

/// <summary>Shows one sprite after the other in its object's picture, again and again.</summary>
public class ImageAnimation(params string[] sprites) : Component
{
    private Picture image = null!;
    private float time;

    /// <summary>Sprites in a second; never more than one a frame.</summary>
    public float speed { get; init; } = 50;
    public int index { get; private set; }

    protected override void Created() => (image = Node.Get<Picture>()!).Sprite = sprites[index];

    public void Reset() => (time, index) = (0, 0);

    protected override void Step()
    {
        time += Clock.Delta * speed;
        if (time < 1) return;
        (time, index) = (0, Next() % sprites.Length);
        image.Sprite = sprites[index];
    }

    protected virtual int Next() => index + 1;
}

/// <summary>The same, but in every round the first sprite is held for a while.</summary>
public sealed class ImageAnimationWithWait(params string[] sprites) : ImageAnimation(sprites)
{
    private float i;

    /// <summary>When in a round, in seconds, the first sprite is held. The end is also that of the round.</summary>
    public (float Start, float End) startAndEndOfWaitTime { get; init; } = (4, 6);

    protected override void Step()
    {
        i += Clock.Delta;
        base.Step();
        if (i >= startAndEndOfWaitTime.End) i = 0;
    }

    protected override int Next() => index == 0 && i >= startAndEndOfWaitTime.Start && i <= startAndEndOfWaitTime.End ? 0 : index + 1;
}
