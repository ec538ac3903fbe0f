namespace Zimbler.Economy;

/// <summary>The player is of one of these types.</summary>
public sealed class StorePlayerType : DynamicStoreCondition
{
    private StorePlayerData.ePlayerType m_OnlyShowForTheseTypes;

    public StorePlayerData.ePlayerType OnlyShowForTheseTypes => m_OnlyShowForTheseTypes;
}
