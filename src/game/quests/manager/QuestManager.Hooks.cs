/*
 * Turns events from the rest of the game into saved quest progress. Most hooks wrap their
 * arguments in a deed, and Count offers it to the chosen quests and saves what those that count
 * this type of deed return. OnLevelComplete differs: it passes the event to the run's log.
 */
namespace Zimbler.Quests;

// What the rest of the game reports. Unlike the deeds of a run, these count at once.
public sealed partial class QuestManager
{
    public void OnPlanetUnlocked(int solarSystem, int planet) => Count(GetActiveStoryQuests(), new Deed.PlanetUnlocked(solarSystem, planet));

    public void OnReplicatorOpened(ReplicatorRoom.eReplicatorColour colour) => Count(GetActiveStoryQuests(), new Deed.WheelSpun(colour));

    public void OnSpendCurrency(QuestSpendXCurrency.eCurrency currency, int amount) => Count(GetActiveStoryQuests(), new Deed.MoneySpent(currency, amount));

    public void OnCostumeUpgrade(CharacterManager.CharacterData outfit) => Count(GetActiveStoryQuests(), new Deed.OutfitUpgraded(outfit));

    public void OnBoostActivated(BoostBase boost) => Count(GetAllActiveQuests(), new Deed.BoostStarted(boost));

    public void OnLevelComplete() => m_LevelQuestLog?.OnCurrentLevelComplete();

    private static void Count<TDeed>(IEnumerable<Quest> quests, TDeed deed)
    {
        // GetActiveStoryQuests hands out the manager's own list, which the next such call clears
        // and refills. The copy keeps the loop valid if saving progress leads to one.
        foreach (Quest quest in quests.ToList())
        {
            if (quest is ICounts<TDeed> task && task.Count(deed) is var amount and not 0)
            {
                QuestSaveFile.Instance.AddToQuestProgress(quest, amount);
            }
        }
    }
}
