/*
 * Fills labels, price, badge and reward icons from one bundle, then keeps the countdown current on
 * every frame and whenever it is enabled. The bundle is stored for the countdown alone; the rest
 * is written in Initialise and stands until the next call. Hiding the timer also stops its
 * updates, since they are skipped while the pill is inactive.
 */
namespace Zimbler.Economy;

/// <summary>What a bundle's card and its popup both show: name, content, price, discount and the time that is left.</summary>
public sealed class BundleVisuals : Component
{
    [Authored] private Label m_TitleText = null!;
    [Authored] private Label m_SubTitleLabel = null!;
    [Authored] private Transform m_ItemsParent = null!;
    [Authored] private ShopBundleReward m_RewardTemplate = null!;
    [Authored] private StorePicture? m_IconParent;
    [Authored] private PriceTag m_Price = null!;
    [Authored] private Label m_WorthLabel = null!;
    [Authored] private ValueBadge m_ValueBadge = null!;
    [Authored] private CountdownTimer m_Timer = null!;

    private DynamicStoreItem? m_StoreItem;

    public ValueBadge ValueBadge => m_ValueBadge;

    // The label stands on a pill with a clock, which goes with it.
    private SceneObject TimerPill => m_Timer.Transform.Parent!.SceneObject;

    public void Initialise(DynamicStoreItem bundle, bool timed)
    {
        m_StoreItem = bundle;
        HideTimer(!timed);
        m_TitleText.Text = bundle.ItemScreenName;
        m_SubTitleLabel.SceneObject.SetActive(bundle.ShowPromotionalText);
        m_SubTitleLabel.Text = bundle.ShowPromotionalText ? bundle.PromotionalText : "";
        m_IconParent?.Show(bundle);
        m_ValueBadge.SetFromStoreItem(bundle);

        // The same instance can be given another bundle, whose icons would otherwise join the old
        // ones.
        Generic.DestroyChildren(m_ItemsParent);
        foreach (RewardItem reward in bundle.Rewards)
        {
            m_RewardTemplate.Copy(m_ItemsParent).Initialise(reward);
        }

        // A free cost wins wherever it stands in the list, even second after a price. Otherwise
        // the first cost counts, and a bundle without costs is shown as free.
        CostItem cost = bundle.GetCostItem<FreeCostItem>() ?? bundle.Costs.FirstOrDefault() ?? new FreeCostItem();
        m_Price.Show(cost);
        m_WorthLabel.ShowFullPrice(cost);
        ShowTimeLeft();
    }

    public void HideTimer(bool hide) => TimerPill.SetActive(!hide);

    protected override void OnEnable() => ShowTimeLeft();

    protected override void OnFrame() => ShowTimeLeft();

    private void ShowTimeLeft()
    {
        if (m_StoreItem != null && TimerPill.ActiveInHierarchy)
        {
            m_Timer.SetTime(m_StoreItem.TimeRemaining, Texts.Of(LocalisationEnum.XTimeLeft));
        }
    }
}
