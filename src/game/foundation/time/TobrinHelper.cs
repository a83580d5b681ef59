using Festoria.Engine;

namespace Festoria;

/// <summary>Waits that end in a call. A component runs them, and they end early with its object.</summary>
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
