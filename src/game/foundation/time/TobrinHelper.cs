using Festoria.Engine;

namespace Festoria;

/// <summary>Routines that wait and then call an action. They end early, without the call, when the object is switched off that runs them.</summary>
public static class TobrinHelper
{
    /// <summary>Real time, which also passes while the game stands still.</summary>
    public static IEnumerator<Wait> WaitForSomeTime(float waitTime, Action? action)
    {
        yield return Wait.RealSeconds(waitTime);
        action?.Invoke();
    }

    /// <summary>Game time.</summary>
    public static IEnumerator<Wait> WaitForSomeNormalTime(float waitTime, Action? action)
    {
        yield return Wait.Seconds(waitTime);
        action?.Invoke();
    }
}
