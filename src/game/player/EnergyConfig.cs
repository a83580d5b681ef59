namespace Festoria;

/// <summary>The table "EnergyConfig": how quickly lives come back, and how many there can be.</summary>
public sealed class EnergyConfig
{
    public int timeToReloadMinute { get; init; } = 20;
    public int timeToReloadSecond { get; init; }
    public int maxEnergyAmount { get; init; } = 5;
}
