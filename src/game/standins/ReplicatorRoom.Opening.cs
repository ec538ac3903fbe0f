namespace Zimbler.Hub;

// Stands in for the machine's opening: the wheel shows at once, with no camera move and no machine to click.
public partial class ReplicatorRoom : OnlineShipRoom
{
    /// <summary>The first wheel that there is a token for; without any, the first of all.</summary>
    public static void OpenWheel()
    {
        List<GenericDataCache.ReplicatorData> machines = [.. GenericDataManager.Instance.ReplicatorsData.Where(machine => machine.RelatedEvent == EventID.None)];
        int first = Math.Max(machines.FindIndex(machine => GameProgress.Instance.GetReplicatorUserData($"{machine.Type}").Tokens > 0), 0);
        StoreItem? prize = machines[first].IntialPrizes.ElementAtOrDefault(GameProgress.Instance.GetReplicatorUserData($"{machines[first].Type}").TimesOpened)?.StoreItem;
        UIManager.Instance.Push<ReplicatorPopup>()?.InitialSetup(prize, machines[first], machines, isFTUX: false, shouldLaunch: false, rewardPrize: true, null, null);
    }

    public void StartOpeningSequence(bool forced, GenericDataCache.ReplicatorData data, StoreItemID? winningPrize, bool rewardPrize, Action? callback) =>
        UIManager.Instance.Push<ReplicatorPopup>()?.InitialSetup(
            StoreDataManager.Instance.GetStoreItem(winningPrize), data, [], isFTUX: false, shouldLaunch: forced, rewardPrize, null, callback);
}
