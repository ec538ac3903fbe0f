/*
 * Sends the metric events of an item's purchase. Two of the methods do more than report:
 * LogPurchaseStarted_Location also sets the location that PurchaseLocation returns, and
 * LogPurchase also asks for a save, which waits for the end of the purchase if one is under way.
 */
namespace Zimbler.Economy;

public partial class StoreItem
{
    /// <summary>
    /// The first cost decides: a free cost followed by coins is a gift, coins followed by a free
    /// cost are not.
    /// </summary>
    private bool IsGift => Costs is [] or [FreeCostItem, ..];

    private string StorefrontName => StoreDataManager.Instance.StorefrontHolding(ToString())?.GetName ?? "";

    public void LogPurchaseStarted_Location(string location)
    {
        m_PurchaseLocation = location;
        KestraneMetrics.LogEventWithParameters("PurchaseStarted_Location", new() { ["PurchaseLocation"] = location });
    }

    public void LogPurchaseStarted_CanAfford(bool canAfford) =>
        KestraneMetrics.LogEventWithParameters("PurchaseStarted_CanAfford", new() { ["CouldAfford"] = canAfford ? "Yes" : "No" });

    /// <summary>Saves as well. Gifts are reported too.</summary>
    public void LogPurchase()
    {
        KestraneSaveFile.Instance.Save();
        KestraneMetrics.LogEventWithParameters("ItemPurchased", new() { ["StoreFront"] = StorefrontName, ["ItemName"] = ToString() });
    }

    public void LogPurchaseConversion() => KestraneMetrics.LogEventWithParameters("PurchaseConversion", new()
    {
        ["FirstConversionPurchase"] = ToString(),
        ["TotalGameTimeDays"] = $"{Settings.Instance.TimePlayedInSeconds.Value / TimeSpan.SecondsPerDay}",
    });

    /// <summary>Gifts are not reported.</summary>
    internal void LogPurchasedCurrency(string currencyType)
    {
        // This also makes sure that Costs[0] exists, as an item without costs counts as a gift.
        if (!IsGift)
        {
            KestraneMetrics.LogEventWithParameters("Purchased_Currency", new()
            {
                ["ItemName"] = Name,
                ["ItemCost"] = Costs[0].GetAmountString,
                ["CurrencyType"] = currencyType,
                ["Storefront"] = StorefrontName,
            });
        }
    }
}
