using Festoria.Engine;

namespace Festoria;

/// <summary>Goes on to the title as soon as the managers exist, which outlive all scenes.</summary>
public sealed class initialSceneLoader : Component
{
    protected override void Begin() => World.Scenes.Load(Constants.MAINSCREEN);
}
