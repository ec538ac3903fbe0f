namespace Zimbler.Hub;

/// <summary>A criterion made of others.</summary>
public abstract class UpgradeCriteriaList : UpgradeCriteria
{
    /// <summary>The kind of child that an editor adds.</summary>
    public eCriteriaType m_CriteriaType;
    [MinSize(1)] public UpgradeCriteria[] m_UpgradeCriteria = [];

    public enum eCriteriaType { ZimbleBeansCollected, RoomUpgraded, UpgradeCriteriaAnd, UpgradeCriteriaOr }

    public override string GetName => GetType().Name;
}
