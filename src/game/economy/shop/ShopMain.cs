/*
 * Copies bundle cards from a template, keeps them in a list, and refills them when the shop is
 * pushed or the selector reports a change. Cards are added as needed and stay in the list; a spare
 * one is only switched off. Each push empties the close callback, so an opener has to add its own
 * after the push. The check for new bundles runs about once a second of unscaled time.
 */
namespace Zimbler.Economy;

/// <summary>The shop: the featured items, a card for each current bundle, and below them what is always for sale.</summary>
public sealed partial class ShopMain : UIPanel
{
    private const int FixedChildrenAboveBundles = 2;
    private const int BundlesAtFirst = 2;
    private const float SecondsBetweenChecks = 1f;

    [Authored] private ShopFeaturedItemsManager m_FeaturedItems = null!;
    [Authored] private Transform m_ContentParent = null!;
    [Authored] private ShopBundle m_BundleTemplate = null!;
    [Authored] private ScrollView m_Scroll = null!;

    private readonly List<ShopBundle> m_ShopBundleObjects = [];
    private float m_Timer;
    private Action? m_CloseCallback;

    /// <summary>Adds to what runs when the player leaves the shop this time.</summary>
    public Action? CloseCallback { set => m_CloseCallback += value; }

    private static StoreBundleSelector Selector => StoreDataManager.Instance.StoreBundleSelector;

    public override void OnPushedToStack()
    {
        (m_CloseCallback, m_Timer, m_Scroll.Position) = (null, 0f, 0f);
        MiscData.Instance.OnEnterShop();
        Initialize();
        m_FeaturedItems.Setup();
        RefreshItems();
    }

    /// <summary>
    /// A slot still marked as purchasing would hold back the scheduled change of the whole featured
    /// row.
    /// </summary>
    public override void OnGainedFocus() => m_FeaturedItems.ClearPurchasing();

    public void RefreshItems()
    {
        List<DynamicStoreItem> bundles = Selector.GetBundles();
        ExtendNumberOfBundles(bundles.Count);
        // Goes through the cards and not the bundles: with two cards and one bundle, the second
        // card gets null and is hidden.
        for (int i = 0; i < m_ShopBundleObjects.Count; i++)
        {
            InitializeBundle(bundles.ElementAtOrDefault(i), m_ShopBundleObjects[i]);
        }
    }

    [Callable]
    public void ButtonPressed_Back()
    {
        if (PopSelf())
        {
            OneShot.Run(ref m_CloseCallback);
        }
    }

    protected override void OnFrame()
    {
        m_Timer += Time.UnscaledDeltaTime;
        if (m_Timer < SecondsBetweenChecks)
        {
            return;
        }

        // A card that will hide itself after its purchase must not be given another bundle before that.
        m_Timer = 0f;
        // While a card is about to hide, the selector is not even asked, and the question waits
        // for the next check.
        if (!m_ShopBundleObjects.Exists(IsAboutToHide) && Selector.CheckForChange())
        {
            RefreshItems();
        }
    }

    private static bool IsAboutToHide(ShopBundle card) => card is { IsBeingPurchased: true, DestroyOnPurchase: true, IsActiveAndEnabled: true };

    private static void InitializeBundle(DynamicStoreItem? bundle, ShopBundle card)
    {
        card.SceneObject.SetActive(bundle != null);
        if (bundle != null)
        {
            card.Initialise(bundle, StoreDataManager.Instance.HideBundleOnPurchase, null, null, null);
        }
    }

    private void Initialize() => ExtendNumberOfBundles(BundlesAtFirst);

    private void ExtendNumberOfBundles(int count)
    {
        while (m_ShopBundleObjects.Count < count)
        {
            m_ShopBundleObjects.Add(CreateBundleFromTemplate());
        }
    }

    private ShopBundle CreateBundleFromTemplate()
    {
        ShopBundle card = m_BundleTemplate.Copy(m_ContentParent);
        // Count is read before the card joins the list, so the first card gets index 2 and the
        // second 3.
        card.Transform.SiblingIndex = FixedChildrenAboveBundles + m_ShopBundleObjects.Count;
        return card;
    }
}
