namespace Zimbler.Economy;

/// <summary>The player has come back after some days. Who is here for the first time has not been away.</summary>
public sealed class LongTimeAway : DynamicStoreCondition
{
    private int m_DaysAway;

    public override Type ConditionType => Type.LongTimeAway;

    public override bool IsSatisfied => Settings.Instance is { LastTimeBooted: > 0 } boots
        && boots.TimeBooted - boots.LastTimeBooted > (m_DaysAway + 1) * DateTimeHelpers.TicksPerPeriod;

    public override string ToString() => $"Hasn't played in last {m_DaysAway} days";
}
