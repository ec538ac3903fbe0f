namespace Zimbler.Economy;

// Each advert gives one life fewer than the one before, until the player has let them be for a while.
public sealed partial class LivesManager
{
    private float m_HoursForAdvertLives;
    private AD_Info? m_infoAD;

    public int MaxLivesForAd { get; private set; }

    /// <summary>Not saved: every start begins at 0.</summary>
    public int AdQuantitySeen { get; private set; }

    /// <summary>Up while lives are being bought with an advert.</summary>
    public bool IsAdReward { get; set; }

    /// <summary>What the next advert gives. Ask <see cref="ReadyToShowAdvertLives"/> first.</summary>
    public int LifesForAdValue => MaxLivesForAd - AdQuantitySeen;

    public long AdvertLivesLastCollected { get => Progress.AdvertLivesLastCollected; set => Progress.AdvertLivesLastCollected = value; }

    public bool ReadyToShowAdvertLives
    {
        get
        {
            if (Now > After(AdvertLivesLastCollected, m_HoursForAdvertLives * 60))
            {
                AdQuantitySeen = 0;
            }

            m_infoAD ??= GameConfigurationData.Instance.GetAdInfoData("LivesOver");
            MaxLivesForAd = m_infoAD?.value ?? 0;
            return m_infoAD is { enable: true } && LifesForAdValue > 0;
        }
    }

    public DynamicStoreItem? LivesBundle =>
        StoreDataManager.Instance.StoreBundleSelector.GetBundle(DynamicStoreItemCollection.eStoreFrontType.LivesPopup);

    public void SetAdvertLivesLastCollected() => AdvertLivesLastCollected = Now;

    public void StartAdReward() => IsAdReward = true;

    public void AdLivesOverSeen()
    {
        IsAdReward = false;
        AdQuantitySeen++;
    }
}
