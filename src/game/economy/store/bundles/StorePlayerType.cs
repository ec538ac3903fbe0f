/*
 * Holds when the player's type shares at least one bit with the authored mask, read afresh at each
 * check.
 */
namespace Zimbler.Economy;

/// <summary>The player is of one of these types.</summary>
public sealed class StorePlayerType : DynamicStoreCondition
{
    private StorePlayerData.ePlayerType m_OnlyShowForTheseTypes;

    public StorePlayerData.ePlayerType OnlyShowForTheseTypes => m_OnlyShowForTheseTypes;

    public override Type ConditionType => Type.PlayerType;

    /// <summary>
    /// A mask of 0 is never satisfied.
    /// </summary>
    public override bool IsSatisfied => (MiscData.Instance.StorePlayerData.PlayerType & m_OnlyShowForTheseTypes) != 0;
}
