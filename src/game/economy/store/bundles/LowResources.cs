/*
 * Compares the player's current amount of one resource with an authored limit.
 */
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

    public override Type ConditionType => Type.LowResources;

    /// <summary>
    /// The limit itself counts as low: with 5, both 5 and 0 satisfy it, 6 does not. A resource
    /// outside the enum gives false.
    /// </summary>
    public override bool IsSatisfied => m_Resource switch
    {
        Resource.Coins => Wallet.CurrencyCoins <= m_LessOrEqualTo,
        Resource.Gems => Wallet.CurrencyGems <= m_LessOrEqualTo,
        Resource.Lives => LivesManager.Instance.NumberOfLives <= m_LessOrEqualTo,
        _ => false,
    };

    public override string ToString() => $"{m_Resource} is <= {m_LessOrEqualTo}";
}
