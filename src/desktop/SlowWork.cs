namespace Festoria.Desktop;

/// <summary>Reads, writes and asks on other threads, beside the game.</summary>
internal sealed class SlowWork
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1.5);
    private int running;

    /// <param name="work">Keeps its exceptions to itself.</param>
    public void Run(Action work)
    {
        Interlocked.Increment(ref running);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            work();
            Interlocked.Decrement(ref running);
        });
    }

    /// <summary>Waits for what is still running. A player who closes the game should hardly notice.</summary>
    public void Finish() => SpinWait.SpinUntil(() => Volatile.Read(ref running) == 0, Patience);
}
