/*
 * Counts one for each EnemyHit deed that passes EnemyTypeValid. Unless m_EnemyTypeRequired is set,
 * every enemy counts and m_TypeOfEnemy is ignored, in the wording and the restrictions as well.
 */
namespace Zimbler.Quests;

/// <summary>Hit some enemies.</summary>
public sealed class QuestShootXEnemies : CostumeQuest, ICounts<Deed.EnemyHit>
{
    [GteInt(1)] private int m_NumberOfEnemies;
    private bool m_SingleLevel;
    private bool m_EnemyTypeRequired;
    private EnemyHandler.eEnemyType m_TypeOfEnemy;

    public override int GetTotalSubTaskCount => m_NumberOfEnemies;

    public override bool MustBeDoneInOneLevel => m_SingleLevel;

    public bool EnemyTypeValid(EnemyHandler.eEnemyType type) => !m_EnemyTypeRequired || type == m_TypeOfEnemy;

    public int Count(Deed.EnemyHit deed) => EnemyTypeValid(deed.Enemy) ? 1 : 0;

    /// <summary>
    /// The enemy's enum name completes the text key, so a new or renamed type needs a text to
    /// match.
    /// </summary>
    protected override MissionText Wording => m_EnemyTypeRequired
        ? Counted(LocalisationEnum.Mission_ShootXEnemies).Showing("Enemy", m_TypeOfEnemy, Texts.Of($"MissionParameter_Shoot{m_TypeOfEnemy}"))
        : Counted(LocalisationEnum.Mission_ShootXEnemies).Saying("Enemy", Texts.Of(LocalisationEnum.MissionParameterDefault_Enemies));

    protected override void PopulateRestrictions(List<QuestRestriction> restrictions)
    {
        // Without this call the outfit restrictions would be lost.
        base.PopulateRestrictions(restrictions);
        if (m_EnemyTypeRequired)
        {
            restrictions.Add(new EnemyTypeQuestRestriction(m_TypeOfEnemy));
        }
    }
}
