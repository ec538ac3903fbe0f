/*
 * Works in two ways, chosen by m_CostumeLevelRequired. With it, progress is the present level of
 * the outfit m_CostumeName, out of m_CostumeLevel; without it, one OutfitUpgraded deed that passes
 * ValidForParameters is enough.
 */
namespace Zimbler.Quests;

/// <summary>Level up an outfit.</summary>
public sealed class QuestUpgradeCostume : Quest, IQuestProgressOverride, ICounts<Deed.OutfitUpgraded>
{
    private bool m_CostumeNameRequired;
    private string? m_CostumeName;
    private bool m_CostumeLevelRequired;
    private int m_CostumeLevel;

    public override int GetTotalSubTaskCount => m_CostumeLevelRequired ? m_CostumeLevel : 1;

    public bool UseOverridenValue => m_CostumeLevelRequired;

    /// <summary>An outfit that does not exist counts as done, so that it cannot hold the story up.</summary>
    public int Progress
    {
        get
        {
            if (CharacterManager.Instance.GetCharacter(m_CostumeName) is { } outfit)
            {
                // Capped so that progress never exceeds the total: an outfit at level 7 with 5
                // asked for gives 5.
                return Math.Min(outfit.Level, m_CostumeLevel);
            }

            Logger.Error($"{m_CostumeName} is not a valid costume");
            return m_CostumeLevel;
        }
    }

    protected override MissionText Wording => MissionText.None;

    public int Count(Deed.OutfitUpgraded deed) => ValidForParameters(deed.Outfit) ? 1 : 0;

    /// <summary>
    /// Each condition applies only if its flag is set, so with neither flag any upgrade passes.
    /// </summary>
    public bool ValidForParameters(CharacterManager.CharacterData outfit) =>
        (!m_CostumeNameRequired || outfit.DefaultCostume == m_CostumeName) && (!m_CostumeLevelRequired || outfit.Level >= m_CostumeLevel);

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
