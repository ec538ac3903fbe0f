/*
 * Fills one offer's widgets from its store item, and starts the purchase when it is pressed.
 * Initialise has to run first, since it hands over the item, the popup's blocker and what follows
 * a purchase. The press raises the blocker, and OnBought or OnFailed lowers it.
 */
namespace Zimbler.Economy;

/// <summary>One offer in the <see cref="LivesPopup"/>.</summary>
public sealed class PurchaseLife : Component
{
    /// <summary>Each advert gives as many lives as the <see cref="LivesManager"/> says, whatever the item's own amount.</summary>
    public bool AdLife;

    [Authored] private StoreItemIDField m_ItemID = new();
    [Authored] private StorePicture? m_IconParent;
    [Authored] private Label m_QuantityText = null!;
    [Authored] private PriceTag m_Price = null!;

    private StoreItem? m_StoreItem;
    private SceneObject m_ButtonBlock = null!;
    private Action? m_OnPurchaseCallback;

    private static LivesManager Lives => LivesManager.Instance;

    /// <param name="purchased">Runs when the player has seen what he bought.</param>
    public void Initialise(SceneObject blocker, Action? purchased)
    {
        (m_StoreItem, m_ButtonBlock, m_OnPurchaseCallback) = (m_ItemID.StoreItem, blocker, purchased);
        // Without a first reward and a first cost the widgets are left as they were.
        if (m_StoreItem is not { Rewards: [{ } reward, ..], Costs: [{ } cost, ..] })
        {
            return;
        }

        if (AdLife && Lives.LifesForAdValue > 0)
        {
            // Written into the reward itself, from which the text below is then read: with a
            // maximum of 3 and 1 advert seen, it is 2.
            reward.SetRewardAmount(Lives.LifesForAdValue);
        }

        m_IconParent?.Show(m_StoreItem);
        m_QuantityText.Text = reward.GetRewardAmountString;
        m_Price.Show(cost, cost is AmountCostItem ? $"x{cost.GetAmount}" : cost.GetAmountString);
    }

    [Callable]
    public void ButtonEvent_Purhcase()
    {
        if (m_StoreItem == null || !UserInputLock.AttemptLock())
        {
            return;
        }

        if (AdLife)
        {
            Lives.StartAdReward();
        }

        m_ButtonBlock.SetActive(true);
        m_StoreItem.LogPurchaseStarted_Location("LivesPopup");
        m_StoreItem.LogPurchaseStarted_CanAfford(Array.TrueForAll(m_StoreItem.Costs, cost => cost.CanAfford()));
        m_StoreItem.Purchase(OnBought, OnFailed, "", save: true);
    }

    private void OnBought(StoreItem item)
    {
        // Goes by the cost and not by AdLife. The time set here starts the wait after which
        // ReadyToShowAdvertLives counts adverts from 0 again.
        if (item.Costs[0] is AdvertCostItem)
        {
            Lives.SetAdvertLivesLastCollected();
        }

        item.ShowSuccessPopup(m_OnPurchaseCallback);
        m_ButtonBlock.SetActive(false);
    }

    private void OnFailed()
    {
        Lives.IsAdReward = false;
        m_ButtonBlock.SetActive(false);
    }
}
