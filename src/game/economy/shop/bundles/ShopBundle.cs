namespace Zimbler.Economy;

/// <summary>A bundle on a card, wherever one is offered. A click opens the <see cref="ShopBundlePopup"/> that sells it.</summary>
public class ShopBundle : Component
{
    /// <summary>In the order of <see cref="ShopMain.eBundleDesign"/>.</summary>
    [Authored] private SceneObject[] m_Images = [];

    private DynamicStoreItem? m_StoreItem;
    private Action? m_SuccessCallback;
    private Action? m_QuitAction;
    private Action? m_PurchaseFailCallback;
    private bool m_IsTimedBundle = true;

    /// <summary>From the click until the last reward has been shown, or the popup was left.</summary>
    public bool IsBeingPurchased { get; private set; }

    /// <summary>The card is switched off once its bundle is bought.</summary>
    public bool DestroyOnPurchase { get; private set; }

    public void Initialise(DynamicStoreItem bundle, bool destroyOnPurchase, bool timed, Action? success, Action? quit, Action? failure)
    {
        m_IsTimedBundle = timed;
        Initialise(bundle, destroyOnPurchase, success, quit, failure);
    }

    public void Initialise(DynamicStoreItem bundle, bool destroyOnPurchase, Action? success, Action? quit, Action? failure)
    {
        (m_StoreItem, DestroyOnPurchase, IsBeingPurchased) = (bundle, destroyOnPurchase, false);
        (m_SuccessCallback, m_QuitAction, m_PurchaseFailCallback) = (success, quit, failure);

        BundleVisuals? visuals = GetComponent<BundleVisuals>();
        visuals?.Initialise(bundle, m_IsTimedBundle);
        if (m_Images.ShowOnly((int)bundle.ShopArt)?.GetComponent<ValueBadge>() is { } artsBadge && visuals != null)
        {
            artsBadge.SetFromStoreItem(bundle);
            visuals.ValueBadge.SceneObject.SetActive(false);
        }
    }

    public void HideTimer()
    {
        GetComponent<BundleVisuals>()?.HideTimer(true);
        m_IsTimedBundle = false;
    }

    [Callable]
    public virtual void ButtonEvent_ClickBundle()
    {
        if (m_StoreItem != null && UIManager.Instance.Push<ShopBundlePopup>() is { } popup)
        {
            IsBeingPurchased = true;
            popup.Initialise(m_StoreItem, OnSuccess, OnFail, OnCancel, m_IsTimedBundle);
        }
    }

    private void OnSuccess()
    {
        m_SuccessCallback?.Invoke();
        IsBeingPurchased = false;
        if (DestroyOnPurchase)
        {
            SceneObject.SetActive(false);
        }
    }

    private void OnFail()
    {
        IsBeingPurchased = false;
        m_PurchaseFailCallback?.Invoke();
    }

    private void OnCancel()
    {
        IsBeingPurchased = false;
        m_QuitAction?.Invoke();
    }
}
