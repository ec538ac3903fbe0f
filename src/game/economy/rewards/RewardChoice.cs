/*
 * Presents one item of a choice and takes it when pressed. ButtonEvent_Chosen purchases the item;
 * success closes the whole RewardChoicePopup and opens a RewardPopup, which receives the caller's
 * callback.
 */
namespace Zimbler.Economy;

/// <summary>One of the items of a <see cref="RewardChoicePopup"/>.</summary>
public sealed class RewardChoice : Component
{
    [Authored] private Label m_RewardName = null!;
    [Authored] private StorePicture m_RewardIconParent = null!;

    private StoreItem? m_RewardItem;
    private Action? m_UpgradeSuccessCallback;

    public string PopupText { get; private set; } = "";

    public void InitialSetup(StoreItem item, string text, Action? success)
    {
        (m_RewardItem, PopupText, m_UpgradeSuccessCallback) = (item, text, success);
        m_RewardName.Text = item.ItemScreenNameWithAmount;
        m_RewardIconParent.Show(item);
    }

    [Callable]
    public void ButtonEvent_Chosen()
    {
        // Once one choice has closed the popup it is no longer on the stack, so a late press on
        // this or a neighbouring choice takes nothing.
        if (m_RewardItem is not { } item || GetComponentInParent<RewardChoicePopup>() is not { OnStack: true } popup)
        {
            return;
        }

        item.Purchase(ShowReward, GiveUp, location: null, save: true);

        void ShowReward(StoreItem bought)
        {
            // Runs before the popup is popped and the next panel pushed, while the purchase is
            // still being handled.
            popup.Taken?.Invoke();
            popup.PopSelf();
            UIManager.Instance.Push<RewardPopup>()?.InitialSetup(bought, m_UpgradeSuccessCallback);
        }

        // The items are expected to be free, so a failed purchase is logged as an error. The popup
        // is closed because the player has no other way to leave it.
        void GiveUp()
        {
            Logger.Error($"[ShipRoomBase] Reward Item provided by upgrade data was not free. {item.Name}");
            popup.PopSelf();
        }
    }
}
