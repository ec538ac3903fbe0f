/*
 * Counts one for each LevelFinished deed whose level passes IsMeant, which accepts every level
 * unless a subclass narrows it. A required time of day joins the outfit restrictions that
 * CostumeQuest adds.
 */
namespace Zimbler.Quests;

/// <summary>A task that counts finished levels.</summary>
public abstract class FinishQuest : CostumeQuest, ICounts<Deed.LevelFinished>
{
    private bool m_NoDeaths;
    private bool m_TimeOfDayRequired;
    private eTimeOfDay m_TimeOfDay;

    public override bool MustBeDoneWithoutDying => m_NoDeaths;

    public int Count(Deed.LevelFinished deed) => IsMeant(deed.Level) ? 1 : 0;

    protected virtual bool IsMeant(LevelField? level) => true;

    protected override void PopulateRestrictions(List<QuestRestriction> restrictions)
    {
        base.PopulateRestrictions(restrictions);
        if (m_TimeOfDayRequired)
        {
            restrictions.Add(new TimeOfDayQuestRestriction(m_TimeOfDay));
        }
    }
}
