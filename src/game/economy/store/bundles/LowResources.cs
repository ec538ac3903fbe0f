namespace Zimbler.Economy;

/// <summary>The player is running short of something.</summary>
public sealed class LowResources : DynamicStoreCondition
{
    private Resource m_Resource;
    private int m_LessOrEqualTo;

    public enum Resource
    {
        Coins,
        Gems,
        Lives,
    }

    public Resource Kind => m_Resource;

    public int LessOrEqualTo => m_LessOrEqualTo;
}
