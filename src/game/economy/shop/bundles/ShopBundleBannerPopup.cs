/*
 * Shows the bundle passed to Initialise on a single card, and closes either for good or to act as
 * a click on that card.
 */
namespace Zimbler.Economy;

/// <summary>Holds up one bundle's card, outside the shop. No road opens it.</summary>
public class ShopBundleBannerPopup : UIPanel
{
    [Authored] private ShopBundle m_Bundle = null!;

    public void Initialise(DynamicStoreItem bundle)
    {
        m_Bundle.SceneObject.SetActive(true);
        m_Bundle.Initialise(bundle, StoreDataManager.Instance.HideBundleOnPurchase, null, null, null);
    }

    [Callable]
    public virtual void ButtonEvent_HidePopup()
    {
        if (UserInputLock.AttemptLock())
        {
            PopSelf();
        }
    }

    [Callable]
    public void ButtonEvent_SelectBundle()
    {
        // Closes first, so that the popup which the click pushes does not land on top of this
        // panel.
        if (UserInputLock.AttemptLock() && PopSelf())
        {
            m_Bundle.ButtonEvent_ClickBundle();
        }
    }
}
