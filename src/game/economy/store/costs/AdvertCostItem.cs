/*
 * Charges an advert view in place of a balance. CanAfford asks whether an ad can be shown now, and
 * DeductCost asks again, since that can change between the two calls; the ad manager then takes
 * over both callbacks.
 */
namespace Zimbler.Economy;

/// <summary>Paid by watching an advert.</summary>
public sealed class AdvertCostItem : CostItem
{
    public static bool IsReady => QzAdManager.Instance != null && QzAdManager.Instance.CanShowAd;

    public override string GetName => "";

    public override string GetAmountString => Texts.Of(LocalisationEnum.Free);

    protected override string IconName => "advert";

    public override bool CanAfford() => IsReady;

    public override void DeductCost(StoreItem item, Action? success, Action? failure)
    {
        if (CanAfford())
        {
            QzAdManager.Instance.ShowRewardedAd(item.PurchaseLocation, item.GetID is { } id ? id.ID : item.Name, success, failure);
            return;
        }

        // No ad is ready: the player is told, and failure runs at once.
        UIManager.Instance.Push<TextAlertPopup>()?.InitialSetup(Texts.Of(LocalisationEnum.Error_NoInternet), null);
        failure?.Invoke();
    }

    public override string ToString() => "Advert Cost";
}
