namespace Zimbler.Hub;

// Stands in for the machine's opening: the token is spent, and no wheel shows.
public partial class ReplicatorRoom
{
    public void StartOpeningSequence(bool forced, GenericDataCache.ReplicatorData data, StoreItemID? winningPrize, bool rewardPrize, Action? callback)
    {
        GameProgress.Instance.GetReplicatorUserData($"{data.Type}").Tokens--;
        callback?.Invoke();
    }
}
