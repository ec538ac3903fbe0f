namespace Zimbler.Economy;

/// <summary>A bundle that is offered for a while, when all its conditions hold.</summary>
public sealed class DynamicStoreItem : StoreItem
{
    private const string DefaultPicture = "store/bundle";

    private ShopMain.eBundleDesign m_ShopArt;
    private BundlePopupBannerArt.eArt m_PopupArt;
    private bool m_ShowPromotionalText;
    private InspectorLocalisation m_PromotionalText;
    private int m_PercentageOff;

    /// <summary>How often it may expire unbought before it counts as rejected; 0 for never.</summary>
    private int m_NumberOfAppearancesTillRejected;

    /// <summary>0 for no limit.</summary>
    private int m_NumberOfPossiblePurchases;
    private EventID m_AssociatedEvent;
    private DynamicStoreCondition.Type m_ConditionType;
    [NotNull(Field = false, Elements = true)] private DynamicStoreCondition[]? m_Conditions;

    public ShopMain.eBundleDesign ShopArt => m_ShopArt;

    public BundlePopupBannerArt.eArt PopupArt => m_PopupArt;

    public bool ShowPromotionalText => m_ShowPromotionalText;

    public string PromotionalText => m_PromotionalText.LocalisedText;

    public int PercentageOff => m_PercentageOff;

    public EventID Event => m_AssociatedEvent;

    public DynamicStoreCondition[] Conditions => m_Conditions ?? [];

    public override string Get2DTemplatePath => base.Get2DTemplatePath ?? DefaultPicture;

    /// <summary>Bought as often as it may be.</summary>
    public bool IsSoldOut => m_NumberOfPossiblePurchases > 0 && History.NumberOfTimesBundlePurchased(this) >= m_NumberOfPossiblePurchases;

    public bool IsAvailable => !IsSoldOut && Array.TrueForAll(Conditions, condition => condition.IsSatisfied);

    public bool BundleRejected =>
        m_NumberOfAppearancesTillRejected > 0 && History.NumberOfTimesBundleExpired(this) >= m_NumberOfAppearancesTillRejected;

    public bool BundleEverPurchased => History.NumberOfTimesBundlePurchased(this) > 0;

    /// <summary>The end of its latest appearance; now, if it has had none.</summary>
    public DateTime ExpiryTime
    {
        get
        {
            if (GetData() is { } record)
            {
                return record.ExpiryTime;
            }

            Logger.Warning("Can't find save data for dynamic store item");
            return Time.UtcNow;
        }
    }

    public TimeSpan TimeRemaining => new(Math.Max(0, ExpiryTime.Ticks - Time.UtcNow.Ticks));

    private static StorePlayerData History => MiscData.Instance.StorePlayerData;

    public StorePlayerData.BundleData? GetData() => History.GetBundleData(this);

    /// <summary>For a tool that edits the data: a blank condition of the kind that is chosen.</summary>
    public DynamicStoreCondition? AddActionCondition() => Array.Find<DynamicStoreCondition>(
        [
            new StorePlayerType(), new LowResources(), new DaysSinceStartedPlaying(), new LongTimeAway(), new DiedManyTimesInCurrentSector(),
            new BundleRejected(), new BundlePurchased(), new WorldIncomplete(), new EventIsActive(), new ReachedEventTier(),
        ],
        condition => condition.ConditionType == m_ConditionType);

    protected override void OnPurchased()
    {
        History.OnPurchase(this);
        StoreDataManager.Instance.StoreBundleSelector.BoughtBundle(this);
    }
}
