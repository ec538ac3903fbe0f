namespace Zimbler.Quests;

/// <summary>A task that may ask for an outfit of some rarity or level.</summary>
public abstract class CostumeQuest : Quest
{
    private bool m_CostumeTypeRequired;
    private OutfitRarityData.eCostumeRarity m_CostumeType;
    private bool m_CostumeLevelRequired;
    private int m_CostumeLevel;

    protected override void PopulateRestrictions(List<QuestRestriction> restrictions)
    {
        if (m_CostumeLevelRequired)
        {
            restrictions.Add(new CostumeLevelQuestRestriction(m_CostumeLevel));
        }
        if (m_CostumeTypeRequired)
        {
            restrictions.Add(new CostumeRarityQuestRestriction(m_CostumeType));
        }
    }
}
