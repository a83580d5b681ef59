using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>The ring over a station. It fills while food cooks, and runs out in red, with a flame, until the food burns. Over food that can't burn a tick hangs in its place.</summary>
public sealed class CookTimer : Component
{
    private const float scaleAnimationTime = .25f;
    private readonly Dial fillImage;
    private readonly Picture statusImage;
    private Tween? scaling;

    public CookTimer()
    {
        Node.Attach(new Group { Layer = Constants.TOOLTIMER });
        Node.Add(new Picture("timer/back", 68));
        fillImage = Node.Add(new Dial("timer/cooking", 56));
        statusImage = Node.Add(new Picture(""));
        Node.IsActive = false;
    }

    public void SetAsZideraz() => Look("timer/cooking", "");
    public void SetAsBurning() => Look("timer/burning", "timer/flame");
    /// <summary>Shows that the food is ready.</summary>
    public void SetAsReady() => Look("", "order/tick");
    /// <summary>Shows that the food is ready, and that a booster keeps it from burning.</summary>
    public void SetAsNoBurnBoosterIndicator() => Look("", "booster/proof");

    /// <summary>Puts a tick into the ring: the tap was seen, and the food comes in a moment.</summary>
    public void Promise()
    {
        statusImage.Sprite = "order/tick";
        Node.Squash();
    }

    public void SetFillAmount(float fill) => fillImage.Fill = fill;

    public void StartScaleIncreaseAnimation()
    {
        Node.IsActive = true;
        scaling?.Stop();
        scaling = World.Tweens.Play(Node, scaleAnimationTime, t => Scale = t, Curve.OutBack, real: true);
    }

    public void Hide()
    {
        scaling?.Stop();
        Node.IsActive = false;
    }

    private void Look(string ring, string sign)
    {
        (fillImage.Sprite, fillImage.Fill, statusImage.Sprite) = (ring, 1, sign);
        statusImage.Scale = ring == "" ? .72f : 1;
    }
}
