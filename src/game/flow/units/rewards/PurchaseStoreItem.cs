/*
 * Looks up the item and buys it with saving on; an item that is not found lets the path go
 * straight on.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Buys an item, saves and shows it.</summary>
public sealed class PurchaseStoreItem : WaitingUnit
{
    public ValueInput<StoreItemID?> ItemID { get; } = new("ItemID");

    /// <summary>
    /// goOn is passed twice: to the reward popup, and to Purchase itself for the outcome that
    /// brings no popup.
    /// </summary>
    protected override void Begin(Action goOn) => With(StoreDataManager.Instance.GetStoreItem(ItemID.Value), goOn, item =>
        item.Purchase(bought => Panels.Push<RewardPopup>()?.InitialSetup(bought, goOn), goOn, "", save: true));
}
