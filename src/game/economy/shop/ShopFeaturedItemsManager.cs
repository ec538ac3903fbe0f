namespace Zimbler.Economy;

/// <summary>The row of featured items. They change on a schedule that is counted from the day of the first visit to the shop.</summary>
public sealed class ShopFeaturedItemsManager : Component
{
    [Authored] private Label m_MainTitle = null!;
    [Authored] private CountdownTimer m_TimerText = null!;
    [Authored] private ShopFeaturedItem[] m_FeaturedItems = [];

    private DateTime m_OffersExpiryTime;

    public void Setup()
    {
        StorePlayerData saved = MiscData.Instance.StorePlayerData;
        DateTime firstSeen = MiscData.Instance.StoreFirstSeenTime;
        int period = Math.Max(StoreDataManager.Instance.FeaturedItemsRefreshDays, 1);
        int count = Math.Max(0, (int)((Time.UtcNow - firstSeen).TotalDays / period));
        bool unchanged = count == saved.TimesFeaturedItemsChanged;
        saved.TimesFeaturedItemsChanged = count;
        m_OffersExpiryTime = firstSeen.AddDays(period * (count + 1));

        for (int i = 0; i < m_FeaturedItems.Length; i++)
        {
            if (unchanged && saved.GetCurrentFeaturedItem(i) is { } item)
            {
                m_FeaturedItems[i].Initialize(item, i);
            }
            else
            {
                m_FeaturedItems[i].Initialize(count, i);
            }
        }

        m_MainTitle.Text = Texts.Of(LocalisationEnum.FeaturedItems);
        ShowTimeLeft();
    }

    public void ClearPurchasing() => Array.ForEach(m_FeaturedItems, slot => slot.Purchasing = false);

    protected override void OnFrame()
    {
        // A slot keeps its item while the player is being asked about it.
        if (Time.UtcNow >= m_OffersExpiryTime && !Array.Exists(m_FeaturedItems, slot => slot.Purchasing))
        {
            Setup();
        }

        ShowTimeLeft();
    }

    private void ShowTimeLeft() => m_TimerText.SetTime(m_OffersExpiryTime - Time.UtcNow, Texts.Of(LocalisationEnum.XTimeLeft));
}
