namespace Zimbler.StandIns;

/// <summary>Its button buys the coin pack, if there is one, and then the item. It offers no bundle.</summary>
public sealed class BuyNowPopup : PlainPopup
{
    private Action? m_Buy;

    public void InitialSetup(
        StoreItem item, StoreItem? pack, Action<StoreItem>? success, Action<StoreItem> boughtBundle, Action? failure, string? location)
    {
        void BuyItem() => item.Purchase(bought => Close(() => success?.Invoke(bought)), OnBack, "", save: true);

        m_Buy = pack == null ? BuyItem : () => pack.Purchase(_ => BuyItem(), OnBack, "", save: true);
        Say(pack == null ? item.ItemScreenName : $"{pack.ItemScreenName} + {item.ItemScreenName}", failure);
    }

    public override void ButtonEvent_OkButton() => m_Buy?.Invoke();
}
