/*
 * Answers which missions belong to a sector or a level by searching QuestDataManager's list afresh
 * on each call; it keeps no state itself. The methods that take reports of events have empty
 * bodies, so calling them changes nothing.
 */
namespace Zimbler.StandIns;

/// <summary>Knows which missions a sector has, but counts no progress.</summary>
public static partial class QuestManager
{
    public static IReadOnlyList<Quest> GetAllQuestsForSector(Sector sector) =>
        [.. QuestDataManager.Instance.AllQuests.Where(quest => quest.MissionSector == sector)];

    /// <summary>
    /// Without the null check, a quest that has no MissionLevel would match a null level. The first
    /// match in list order wins, and ignoreAvailability never lets a complete quest through.
    /// </summary>
    public static Quest? GetCurrentQuestForLevel(LevelField? level, bool ignoreAvailability) =>
        level == null ? null : QuestDataManager.Instance.AllQuests.FirstOrDefault(quest =>
            quest.MissionLevel?.FindLevel(LevelManager.Instance) == level && (ignoreAvailability || quest.QuestIsAvailable) && !quest.IsComplete);

    public static void OnBoostActivated(BoostBase boost)
    {
    }

    public static void OnSpendCurrency(QuestSpendXCurrency.eCurrency currency, int amount)
    {
    }

    public static void OnReplicatorOpened(ReplicatorRoom.eReplicatorColour colour)
    {
    }

    public static void SkipQuest(Quest quest)
    {
    }

    public static void OnLoadComplete()
    {
    }
}
