/*
 * Holds when all its children hold, and also without children.
 */
namespace Zimbler.Hub;

public sealed class UpgradeCriteriaAnd : UpgradeCriteriaList
{
    public override bool CriteriaCompleted => m_UpgradeCriteria.All(criterion => criterion.CriteriaCompleted);
}
