namespace Zimbler.Economy;

// A purchase pays, gives and runs its caller's success step as one change: a save asked for on the way waits until all
// three are done. So whatever marks a thing as taken belongs into the success step.
public partial class StoreItem
{
    private readonly ActionChain m_ActionChain = new();

    [NonSerialized] private string? m_PurchaseLocation;

    /// <summary>Where the latest purchase began, for the analytics.</summary>
    public string PurchaseLocation => m_PurchaseLocation ?? "UNKNOWN";

    /// <summary>Whether the latest purchase failed with a popup that named what is missing.</summary>
    public bool SaidWhatIsMissing { get; private set; }

    /// <summary>
    /// Exactly one of the callbacks runs: inside this call, unless an advert has to be watched or a popup asks about
    /// missing money. Only an item without costs calls nobody back.
    /// </summary>
    public void Purchase(Action<StoreItem>? success, Action? failure, string? location, bool save)
    {
        m_PurchaseLocation = location;
        SaidWhatIsMissing = false;
        if (Costs.Length == 0)
        {
            Logger.Error("[StoreItem] CostsArray is empty");
            AsOneChange(save, () => { });
        }
        else if (Array.Find(Costs, cost => !cost.CanAfford()) is not { } lacking)
        {
            AsOneChange(save, () => DeductCosts(success, failure, save));
        }
        else if (lacking.TryTopUpIfCantAfford)
        {
            PurchaseWithConfirmationAndTopup(success, failure, location);
        }
        else
        {
            failure?.Invoke();
        }
    }

    public void PurchaseWithConfirmationAndTopup(Action<StoreItem>? success, Action? failure, string? location) =>
        PurchaseWithConfirmationAndTopup(success, failure, null, location);

    /// <summary>Asks first, and offers a pack for missing coins if the blue coins reach for it.</summary>
    /// <param name="boughtBundle">For when the player takes the popup's bundle instead. Without it, that is a failure.</param>
    public void PurchaseWithConfirmationAndTopup(Action<StoreItem>? success, Action? failure, Action<StoreItem>? boughtBundle, string? location)
    {
        if (Array.Find(Costs, cost => cost is AmountCostItem { TryTopUpIfCantAfford: false } && !cost.CanAfford()) is { } notForSale)
        {
            SayWhatIsMissing(notForSale, failure);
            return;
        }

        int missingCoins = TotalOf<CoinCostItem>() - Wallet.CurrencyCoins;
        StoreItem? pack = missingCoins > 0 ? StoreDataManager.Instance.GetCoinTopUp(missingCoins) : null;
        int spareGems = Wallet.CurrencyGems - TotalOf<BlueCoinCostItem>();
        bool isAsked = UIManager.Instance.TopPanel is BuyNowPopup;

        // What gives nothing by itself, such as a skipped mission, lies on no shelf with a price. So the question shows it, grey if need be.
        bool hasShownPrice = isAsked || pack != null || Rewards.Length > 0;

        if (hasShownPrice && spareGems < (pack?.TotalOf<BlueCoinCostItem>() ?? 0))
        {
            SayWhatIsMissing(spareGems < 0 ? GetCostItem<BlueCoinCostItem>()! : GetCostItem<CoinCostItem>()!, failure);
        }
        else if (isAsked)
        {
            // The popup itself is buying, and has had its one offer.
            failure?.Invoke();
        }
        else
        {
            UIManager.Instance.Push<BuyNowPopup>()?.InitialSetup(this, pack, success, boughtBundle ?? (_ => failure?.Invoke()), failure, location);
        }
    }

    /// <summary>Shows what was received. It gives nothing.</summary>
    public void ShowSuccessPopup(Action? callback)
    {
        LogPurchase();
        UIManager.Instance.Push<RewardPopup>()?.InitialSetup(this, callback);
    }

    /// <summary>Once for every time the item is paid for, after its rewards and before the caller hears of it.</summary>
    protected virtual void OnPurchased()
    {
    }

    private static void AsOneChange(bool save, Action change) => KestraneSaveFile.Instance.ChangeAsOne(() =>
    {
        // Asked for first and written last, so that a success step that throws cannot prevent it.
        if (save)
        {
            KestraneSaveFile.Instance.Save();
        }

        change();
    });

    private void SayWhatIsMissing(CostItem lacking, Action? failure)
    {
        SaidWhatIsMissing = true;
        UIManager.Instance.Push<NoFundsPopup>()?.InitialSetup(lacking, failure);
    }

    private int TotalOf<T>()
        where T : CostItem => Costs.OfType<T>().Sum(cost => cost.GetAmount);

    private void DeductCosts(Action<StoreItem>? success, Action? failure, bool save)
    {
        m_ActionChain.Stop();
        foreach (CostItem cost in Costs)
        {
            // After an advert the chain goes on in a later frame, long after the purchase's own save.
            m_ActionChain.Add(next => cost.DeductCost(this, () => AsOneChange(save, next!), failure));
        }

        m_ActionChain.Add(_ => RewardItems(success));
        m_ActionChain.DoChain();
    }

    private void RewardItems(Action<StoreItem>? success)
    {
        ThemeManager.Instance.PlaySound("PurchaseConfirmed");
        foreach (RewardItem reward in Rewards)
        {
            reward.GiveReward(this);
        }

        OnPurchased();
        success?.Invoke(this);
    }
}
