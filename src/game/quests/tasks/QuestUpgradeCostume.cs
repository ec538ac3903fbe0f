namespace Zimbler.Quests;

/// <summary>Level up an outfit.</summary>
public sealed class QuestUpgradeCostume : Quest
{
    private bool m_CostumeNameRequired;
    private string? m_CostumeName;
    private bool m_CostumeLevelRequired;
    private int m_CostumeLevel;

    public override eQuestType QuestType => eQuestType.UpgradeCostume;

    public override int GetTotalSubTaskCount => m_CostumeLevelRequired ? m_CostumeLevel : 1;

    protected override void PopulateRestrictions(List<QuestRestriction> restrictions)
    {
        if (m_CostumeLevelRequired)
        {
            restrictions.Add(new CostumeLevelQuestRestriction(m_CostumeLevel));
        }
        if (m_CostumeNameRequired)
        {
            restrictions.Add(new CostumeNameQuestRestriction(m_CostumeName));
        }
    }
}
