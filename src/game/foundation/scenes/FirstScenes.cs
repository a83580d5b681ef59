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

/// <summary>Goes on to the title as soon as the managers exist, which outlive all scenes.</summary>
public sealed class initialSceneLoader : Component
{
    protected override void Begin() => World.Scenes.Load(Constants.MAINSCREEN);
}
