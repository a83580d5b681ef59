using Festoria.Engine;

namespace Festoria;

/// <summary>Shows the first picture for a moment, then goes on.</summary>
public sealed class MainSceneLoader : Component
{
    private const float Length = 3;

    protected override void Begin() => Run(GoOn());

    private IEnumerator<Wait> GoOn()
    {
        yield return Wait.Seconds(Length);
        World.Scenes.Load(Constants.INITIALSCENE);
    }
}
