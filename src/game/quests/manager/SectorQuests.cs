/*
 * Groups the quests by MissionSector once and answers from that snapshot, so later changes to the
 * data need a new index. Quests without a sector are left out, and a sector without missions gets
 * an empty list.
 */
namespace Zimbler.Quests;

/// <summary>The missions of each sector, in the order of the data.</summary>
public sealed class SectorQuests
{
    private readonly Dictionary<Sector, Quest[]> m_Data = [];

    public static SectorQuests PopulateFromStaticData()
    {
        var index = new SectorQuests();
        foreach (var missions in QuestDataManager.Instance.AllQuests.GroupBy(quest => quest.MissionSector).Where(group => group.Key != null))
        {
            index.m_Data[missions.Key!] = [.. missions];
        }

        return index;
    }

    public IReadOnlyList<Quest> GetAllQuestsForSector(Sector sector) => m_Data.GetValueOrDefault(sector) ?? [];
}
