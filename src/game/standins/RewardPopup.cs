/*
 * Shows an item's name and amount through PlainPopup, which keeps the callback until the popup
 * closes.
 */
namespace Zimbler.StandIns;

public sealed class RewardPopup : PlainPopup
{
    public void InitialSetup(StoreItem item, Action? callback) => Say(item.ItemScreenNameWithAmount, callback);
}
