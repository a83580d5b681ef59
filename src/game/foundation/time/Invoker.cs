using Festoria.Engine;

namespace Festoria;

/// <summary>Makes calls later. It outlives scenes, since players may have paid for what a call brings.</summary>
public sealed class Invoker : Manager<Invoker>
{
    /// <summary>Calls once after some seconds of real time, on the next frame at the earliest. What is due together is called in the order of asking.</summary>
    public static void InvokeDelayed(Action func, float delaySeconds)
    {
        if (instance == null) Constant.instance.World.Scenes.Keep(new Invoker().Node);
        instance!.Run(TobrinHelper.WaitForSomeTime(delaySeconds, func));
    }
}
