using Festoria.Engine;

namespace Festoria;

/// <summary>Makes calls later. It outlives scenes, since players may have paid for what a call brings.</summary>
public sealed class Invoker : Manager<Invoker>
{
    /// <summary>Calls an action once after some seconds of real time, on the next frame at the earliest. Actions that are due in the same frame are called in the order in which they were asked for.</summary>
    public static void InvokeDelayed(Action func, float delaySeconds)
    {
        if (instance == null) Constant.instance.World.Scenes.Keep(new Invoker().Node);
        instance!.Run(TobrinHelper.WaitForSomeTime(delaySeconds, func));
    }
}
