/*
 * Shows one page for each prize wheel and, for the wheel in view, the outfits that its bucket can
 * give and the price of its token. InitialSetup builds the wheel pages and hands the starting page
 * to OnTierPageChanged, which records it and has ShowRewardPage rebuild the outfits. The pages and
 * m_ReplicatorData are in the same order, so one page index picks the machine, its outfits and its
 * token. A purchase is made on the token of the page in view, and its success puts a RewardPopup
 * in place of this panel.
 */
namespace Zimbler.Economy;

/// <summary>The outfits that each prize wheel can give, and a token for the wheel in view.</summary>
public sealed class ReplicatorRewardsPopup : UIPanel
{
    private const int OutfitsOnPage = 3;

    [Authored] private string m_StorefrontName = "";
    [Authored] private ReplicatorInfo[] m_InfoTable = [];
    [Authored] private StorePicture m_TierTemplate = null!;
    [Authored] private SceneObject m_PageTemplate = null!;
    [Authored] private ImageDisplayItem m_ImageDisplayTemplate = null!;
    [Authored] private PageList m_TierScrollSnap = null!;
    [Authored] private PageList m_PrizeScrollSnap = null!;
    [Authored] private Label m_ViewedTierLabel = null!;
    [Authored] private PriceTag m_Cost = null!;

    private GenericDataCache.ReplicatorData[] m_ReplicatorData = [];
    private int m_CurrentPageIndex;

    /// <summary>
    /// Null when no machine was kept, since index 0 is then already past the end, and also when the
    /// storefront or the token in it can't be found.
    /// </summary>
    private StoreItem? ActiveTierItem => m_CurrentPageIndex < m_ReplicatorData.Length ? TokenOf(m_ReplicatorData[m_CurrentPageIndex]) : null;

    /// <param name="first">The machine whose page shows first.</param>
    public void InitialSetup(GenericDataCache.ReplicatorData[] machines, int first = 0)
    {
        // Machines without an entry in the info table are dropped here. TokenOf and ShowRewardPage
        // rely on this when they use the result of InfoOf without a null check.
        m_ReplicatorData = Array.FindAll(machines, machine => InfoOf(machine) != null);
        m_TierScrollSnap.Clear();
        foreach (GenericDataCache.ReplicatorData machine in m_ReplicatorData)
        {
            m_TierTemplate.Copy(m_TierScrollSnap.Transform).Show(TokenOf(machine)?.Get2DTemplate);
        }

        // The parameter counts in the unfiltered list, so it is turned into a page by counting the
        // kept machines before it. With first = 3 and no entry for machine 1, machines 0 and 2 are
        // counted and page 2 opens.
        m_TierScrollSnap.JumpTo(machines.Take(first).Count(machine => InfoOf(machine) != null));
        // Called directly, so the outfits are built here whether or not the jump reports a change
        // of page.
        OnTierPageChanged(m_TierScrollSnap.Page);
    }

    public override void OnShow() => m_TierScrollSnap.JumpTo(m_CurrentPageIndex);

    [Callable]
    public void IncrementTierPage() => m_TierScrollSnap.Next();

    [Callable]
    public void DecrementTierPage() => m_TierScrollSnap.Previous();

    [Callable]
    public void OnTierPageChanged(int page)
    {
        if (page < m_ReplicatorData.Length)
        {
            m_CurrentPageIndex = page;
            ShowRewardPage(m_ReplicatorData[page]);
        }
    }

    [Callable]
    public void PurchaseSelectedTierSpin() => ActiveTierItem?.PurchaseWithConfirmationAndTopup(OnTokenPurchaseSuccess, null, "");

    [Callable]
    public void ButtonEvent_Close()
    {
        // The key and the button both end here, and neither may close this panel while another one
        // lies on top of it.
        if (UIManager.Instance.TopPanel == this)
        {
            PopSelf();
        }
    }

    protected override void OnFrame()
    {
        if (Input.WentDown(Key.C))
        {
            ButtonEvent_Close();
        }
    }

    private void OnTokenPurchaseSuccess(StoreItem token)
    {
        PopSelf();
        UIManager.Instance.Push<RewardPopup>()?.InitialSetup(token, null);
    }

    private ReplicatorInfo? InfoOf(GenericDataCache.ReplicatorData machine) => Array.Find(m_InfoTable, info => info.Type == machine.Type);

    private StoreItem? TokenOf(GenericDataCache.ReplicatorData machine) =>
        StoreDataManager.Instance.GetStorefront(m_StorefrontName)?.GetStoreItem(InfoOf(machine)!.StoreId);

    private void ShowRewardPage(GenericDataCache.ReplicatorData machine)
    {
        m_PrizeScrollSnap.Clear();
        // An unknown bucket counts as an empty one. Only the first reward of each store item is
        // looked at, and OfType drops the nulls left by missing items and by rewards that are not
        // outfits.
        IEnumerable<CharacterManager.CharacterData> outfits = (ReplicatorItemsManager.Instance.GetBucket(machine.ItemBucketToUse)?.DropRates ?? [])
            .Select(rate => (rate.StoreItem?.Rewards.FirstOrDefault() as ZimbleCharacterRewardItem)?.CharacterData).OfType<CharacterManager.CharacterData>();
        // Seven outfits make pages of 3, 3 and 1.
        foreach (CharacterManager.CharacterData[] row in outfits.Chunk(OutfitsOnPage))
        {
            Transform page = m_PageTemplate.Copy(m_PrizeScrollSnap.Transform).Transform;
            foreach (CharacterManager.CharacterData outfit in row)
            {
                ImageDisplayItem card = m_ImageDisplayTemplate.Copy(page);
                card.Setup(outfit.CharacterIcon);
                card.GetComponent<OutfitCard>()?.Show(outfit);
            }
        }

        m_PrizeScrollSnap.JumpTo(0);
        m_ViewedTierLabel.Text = Texts.Of(InfoOf(machine)!.NameKey);
        // Only the first of the token's costs is shown.
        if (ActiveTierItem?.Costs is [{ } cost, ..])
        {
            m_Cost.Show(cost);
        }
    }

    /// <summary>How one colour of machine is named and sold.</summary>
    public sealed class ReplicatorInfo
    {
        public ReplicatorRoom.eReplicatorColour Type;
        public LocalisationEnum NameKey;

        /// <summary>The name of its token in the storefront.</summary>
        public string StoreId = "";
    }
}
