using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Opens a wheel that the player can only spin. A machine's first spins pay its scripted prizes, whatever "ItemID" says.</summary>
public abstract class ScriptedSpin : WaitingUnit
{
    protected void Spin(ReplicatorRoom.eReplicatorColour colour, StoreItemID? wanted, Sprite? icon, bool saveBefore, bool saveAfter, Action goOn)
    {
        GenericDataCache.ReplicatorData machine = Array.Find(GenericDataManager.Instance.ReplicatorsData, data => data.Type == colour);
        StoreItem? prize = ReplicatorItemsManager.CertainPrizeOf(machine)
            ?? (wanted != null ? StoreDataManager.Instance.GetStoreItem(wanted) : null)
            ?? ReplicatorItemsManager.DrawReward(machine.ItemBucketToUse);
        With(this.Needs(prize, "The wheel has no prize to give."), goOn, _ => Panels.Push<ReplicatorPopup>()?.InitialSetup(
            prize, machine, [], isFTUX: true, shouldLaunch: true, rewardPrize: true, icon, goOn, saveBefore, saveAfter));
    }
}
