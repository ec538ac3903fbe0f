namespace Zimbler.Economy;

/// <summary>A bundle that is offered for a while, when all its conditions hold.</summary>
public sealed class DynamicStoreItem : StoreItem
{
    private ShopMain.eBundleDesign m_ShopArt;
    private BundlePopupBannerArt.eArt m_PopupArt;
    private bool m_ShowPromotionalText;
    private InspectorLocalisation m_PromotionalText;
    private int m_PercentageOff;
    private int m_NumberOfAppearancesTillRejected;
    private int m_NumberOfPossiblePurchases;
    private EventID m_AssociatedEvent;
    [NotNull(Field = false, Elements = true)] private DynamicStoreCondition[]? m_Conditions;

    public ShopMain.eBundleDesign ShopArt => m_ShopArt;

    public BundlePopupBannerArt.eArt PopupArt => m_PopupArt;

    public bool ShowPromotionalText => m_ShowPromotionalText;

    public string PromotionalText => m_PromotionalText.LocalisedText;

    public int PercentageOff => m_PercentageOff;

    /// <summary>How often it may expire unbought before it counts as rejected; 0 for never.</summary>
    public int NumberOfAppearancesTillRejected => m_NumberOfAppearancesTillRejected;

    /// <summary>0 for no limit.</summary>
    public int NumberOfPossiblePurchases => m_NumberOfPossiblePurchases;

    public EventID Event => m_AssociatedEvent;

    public DynamicStoreCondition[] Conditions => m_Conditions ?? [];
}
