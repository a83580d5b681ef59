namespace Festoria.Tests;

/// <summary>Which listeners an event calls, and in which order.</summary>
public sealed class EventManagerTests : IDisposable
{
    private readonly List<string> heard = [];

    public void Dispose()
    {
        LumoLogger.Write = null;
        Assert.Empty(EventManager.Heard);
    }

    [Fact]
    public void Listeners_are_called_in_order_and_one_added_during_a_call_waits_for_the_next()
    {
        void Late(int value) => heard.Add($"late {value}");
        void First(int value)
        {
            heard.Add($"first {value}");
            EventManager.onPrimaryCurrencyChanged += Late;
            EventManager.onPrimaryCurrencyChanged -= First;
        }
        void Second(int value) => heard.Add($"second {value}");

        EventManager.onPrimaryCurrencyChanged += First;
        EventManager.onPrimaryCurrencyChanged += Second;
        EventManager.RaiseOnPCChanged(1);
        EventManager.RaiseOnPCChanged(2);
        Assert.Equal(["first 1", "second 1", "second 2", "late 2"], heard);

        Assert.Equal([nameof(EventManager.onPrimaryCurrencyChanged)], EventManager.Heard);
        EventManager.onPrimaryCurrencyChanged -= Second;
        EventManager.onPrimaryCurrencyChanged -= Late;
        EventManager.RaiseOnPCChanged(3);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void A_failing_listener_ends_the_raise_and_the_log_names_the_event()
    {
        LumoLogger.Write = heard.Add;
        void Fail(int gems) => throw new InvalidOperationException($"no purse for {gems}");
        void Next(int gems) => heard.Add($"{gems}");
        EventManager.onPrimaryCurrencyChanged += Fail;
        EventManager.onPrimaryCurrencyChanged += Next;
        try
        {
            var problem = Assert.Throws<InvalidOperationException>(() => EventManager.RaiseOnPCChanged(7));
            Assert.Equal("no purse for 7", problem.Message);
            Assert.Contains(nameof(EventManager.onPrimaryCurrencyChanged), Assert.Single(heard));
        }
        finally
        {
            EventManager.onPrimaryCurrencyChanged -= Fail;
            EventManager.onPrimaryCurrencyChanged -= Next;
        }
    }
}
