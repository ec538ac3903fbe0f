namespace Zimbler.Economy;

/// <summary>The first run was at least so many days ago.</summary>
public sealed class DaysSinceStartedPlaying : DynamicStoreCondition
{
    private int m_DaysGreaterOrEqualTo = 1;

    public int DaysGreaterOrEqualTo => m_DaysGreaterOrEqualTo;
}
