/*
 * Holds once one child does, so never without children.
 */
namespace Zimbler.Hub;

public sealed class UpgradeCriteriaOr : UpgradeCriteriaList
{
    public override bool CriteriaCompleted => m_UpgradeCriteria.Any(criterion => criterion.CriteriaCompleted);
}
