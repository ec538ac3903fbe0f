/*
 * Shows the question for one purchase and sees to it that one answer counts. InitialSetup hides
 * the pages, then opens either the coin pack page with a bundle offer beside it, or the plain
 * confirmation page. The pages do the buying and report to OnPurchaseSuccess or OnPurchaseCancel.
 * Both go through EndVisit, which lets the first report through, pops the popup and logs the visit
 * before the stored callback is invoked. The metric parameters are gathered on the way and sent at
 * that point.
 */
namespace Zimbler.Economy;

/// <summary>Asks before a purchase. Who is short of coins is offered a pack with it, or a bundle that holds the same.</summary>
public sealed class BuyNowPopup : UIPanel, IBackButtonHandler
{
    public const string MetricName = "Purchase_BuyNow";

    [Authored] private PurchaseConfirmation m_PurchaseConfirmationPage = null!;
    [Authored] private BuyNowSimplePurchase m_SimplePurchase = null!;
    [Authored] private BuyNowBundleOffer m_BundleOffer = null!;
    [Authored] private UserCurrencyUI m_CurrencyBar = null!;

    private readonly Dictionary<string, string> m_MetricParameters = [];
    private Action<StoreItem>? m_CallbackSuccess;
    private Action<StoreItem>? m_CallbackBundle;
    private Action? m_CallbackFailure;
    private bool m_HasAnswered;

    public bool OfferedCoinTopup { get; set; }

    /// <summary>Exactly one of the callbacks runs.</summary>
    /// <param name="coinPack">Null when the player has coins enough.</param>
    public void InitialSetup(
        StoreItem? item, StoreItem? coinPack, Action<StoreItem>? success, Action<StoreItem>? boughtBundle, Action? failure, string? location)
    {
        (m_CallbackSuccess, m_CallbackBundle, m_CallbackFailure) = (success, boughtBundle, failure);
        // Has to be reset before the pages are set up, as BuyNowSimplePurchase sets
        // OfferedCoinTopup to true during its own setup.
        OfferedCoinTopup = m_HasAnswered = false;
        m_MetricParameters.Clear();
        m_MetricParameters["PurchaseLocation"] = location ?? "";
        m_MetricParameters["Store Item"] = item?.Name ?? "";
        m_MetricParameters["EnoughCoins"] = $"{coinPack == null}";

        m_CurrencyBar.RefreshValues();
        m_CurrencyBar.SetCoinWarning(false);
        m_CurrencyBar.SetGemWarning(false);
        m_PurchaseConfirmationPage.SceneObject.SetActive(false);
        m_SimplePurchase.SceneObject.SetActive(false);
        m_BundleOffer.SceneObject.SetActive(false);

        // A missing item takes the second branch even when there is a pack, and the confirmation
        // page then shows an error in place of a price.
        if (item != null && coinPack != null)
        {
            m_SimplePurchase.InitialSetup(item, coinPack);
            m_BundleOffer.InitialSetup(item, this, m_MetricParameters);
        }
        else
        {
            m_PurchaseConfirmationPage.InitialSetup(item);
            m_MetricParameters[BuyNowBundleOffer.MetricKey] = BuyNowBundleOffer.NoBundle;
        }
    }

    public void OnBack() => OnPurchaseCancel();

    public void OnPurchaseSuccess(StoreItem bought, bool wasAlternateBundle)
    {
        if (EndVisit(success: true, wasAlternateBundle))
        {
            (wasAlternateBundle ? m_CallbackBundle : m_CallbackSuccess)?.Invoke(bought);
            Wallet.RefreshDisplays();
        }
    }

    [Callable]
    public void OnPurchaseCancel()
    {
        if (EndVisit(success: false, wasAlternateBundle: false))
        {
            m_CallbackFailure?.Invoke();
        }
    }

    /// <summary>
    /// InitialSetup clears this entry with the others, so an opened bundle is not carried over into
    /// the metrics of the next visit.
    /// </summary>
    public void LogOpenedBundle() => m_MetricParameters["OpenedBundle"] = bool.TrueString;

    /// <summary>Unless the purchase has said itself what was missing.</summary>
    internal static void ShowFailureMessage(StoreItem item, Action? closed)
    {
        // The player has then already closed a NoFundsPopup, so a second message is skipped and
        // the caller goes on at once.
        if (item.SaidWhatIsMissing)
        {
            closed?.Invoke();
            return;
        }

        UIManager.Instance.Push<GenericMessagePopup>()?.InitialSetup(
            Texts.Of(Backend.Client.Available ? LocalisationEnum.Error_PurchasingUnavailable : LocalisationEnum.Error_NoInternet), closed);
    }

    // A bundle may have taken the popup off the stack before it reports, so the pop cannot tell whether this is the first answer.
    private bool EndVisit(bool success, bool wasAlternateBundle)
    {
        // A second report gets false, so it neither runs a callback nor logs another event.
        if (m_HasAnswered)
        {
            return false;
        }

        m_HasAnswered = true;
        PopSelf();
        KestraneMetrics.LogEventWithParameters(MetricName, new(m_MetricParameters)
        {
            ["PurchaseSuccess"] = $"{success}",
            ["PurchasedAlternateBundle"] = $"{wasAlternateBundle}",
            ["OfferedCoinTopup"] = $"{OfferedCoinTopup}",
        });
        return true;
    }
}
