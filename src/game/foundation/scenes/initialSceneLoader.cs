using Festoria.Engine;

namespace Festoria;

/// <summary>Leaves the scene of what outlives all others as soon as that is there.</summary>
public sealed class initialSceneLoader : Component
{
    protected override void Begin() => World.Scenes.Load(Constants.MAINSCREEN);
}
