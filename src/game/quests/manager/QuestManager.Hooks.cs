namespace Zimbler.Quests;

// What the rest of the game reports. Unlike the deeds of a run, these count at once.
public sealed partial class QuestManager
{
    public void OnPlanetUnlocked(int solarSystem, int planet) =>
        Count<QuestScanPlanet>(GetActiveStoryQuests(), task => task.SolarSystem == solarSystem && task.Planet == planet);

    public void OnReplicatorOpened(ReplicatorRoom.eReplicatorColour colour) =>
        Count<QuestOpenReplicator>(GetActiveStoryQuests(), task => task.Colour == colour);

    public void OnSpendCurrency(QuestSpendXCurrency.eCurrency currency, int amount) =>
        Count<QuestSpendXCurrency>(GetActiveStoryQuests(), task => task.Currency == currency, amount);

    public void OnCostumeUpgrade(CharacterManager.CharacterData outfit) =>
        Count<QuestUpgradeCostume>(GetActiveStoryQuests(), task => task.ValidForParameters(outfit));

    public void OnBoostActivated(BoostBase boost) => Count<QuestUseConsumable>(GetAllActiveQuests(), task => task.Boost == boost);

    public void OnLevelComplete() => m_LevelQuestLog?.OnCurrentLevelComplete();

    private static void Count<T>(IEnumerable<Quest> quests, Func<T, bool> isMeant, int amount = 1)
        where T : Quest
    {
        foreach (T task in quests.OfType<T>().Where(isMeant).ToList())
        {
            QuestSaveFile.Instance.AddToQuestProgress(task, amount);
        }
    }
}
