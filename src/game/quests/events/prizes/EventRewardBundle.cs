namespace Zimbler.Quests;

/// <summary>The card of the bundle that the shop sells during an event, on that event's prize list.</summary>
public sealed class EventRewardBundle : Component
{
    [Authored] private ShopBundle m_Card = null!;
    [Authored] private EventRewardsPopup m_MainPopup = null!;

    /// <summary>A guest whose time is up has nothing to sell: his tokens would be worth nothing.</summary>
    public static DynamicStoreItem? BundleOf(EventBase liveEvent) =>
        liveEvent.ShouldBeActive && StoreDataManager.Instance.StoreBundleSelector.GetBundle(DynamicStoreItemCollection.eStoreFrontType.Event) is { } bundle && bundle.Event == liveEvent.ID
            ? bundle
            : null;

    public void Initialize(EventBase liveEvent)
    {
        if (BundleOf(liveEvent) is { } bundle)
        {
            m_Card.Initialise(bundle, destroyOnPurchase: false, timed: true, m_MainPopup.RefreshBundle, m_MainPopup.RefreshBundle, m_MainPopup.RefreshBundle);
        }
    }
}
