/*
 * Compares the clock with the first played date plus a number of whole periods, all in ticks.
 */
namespace Zimbler.Economy;

/// <summary>The first run was at least so many days ago.</summary>
public sealed class DaysSinceStartedPlaying : DynamicStoreCondition
{
    private int m_DaysGreaterOrEqualTo = 1;

    public override Type ConditionType => Type.DaysSinceStartedPlaying;

    /// <summary>
    /// Elapsed time counts, inclusively: with 1, it holds from exactly one period after the first
    /// run.
    /// </summary>
    public override bool IsSatisfied =>
        Time.UtcNow.Ticks >= Settings.Instance.FirstPlayedDate.Value + m_DaysGreaterOrEqualTo * DateTimeHelpers.TicksPerPeriod;

    public override string ToString() => $"Been playing for at least {m_DaysGreaterOrEqualTo} days";
}
