namespace Zimbler.Economy;

/// <summary>The player has come back after some days.</summary>
public sealed class LongTimeAway : DynamicStoreCondition
{
    private int m_DaysAway;

    public int DaysAway => m_DaysAway;
}
