/*
 * Shows the lives, the countdown and the offers, and closes after a purchase or on the close
 * button. A push clears the callbacks and copies the bundle's template if there is no copy yet;
 * each show fills the offers and the bundle; each frame rewrites the texts. One blocker object,
 * shared with the offers, is raised while a purchase runs, and the close button does nothing until
 * it is down.
 */
namespace Zimbler.Economy;

/// <summary>Tells when the next life comes, and sells some to who would rather not wait.</summary>
public sealed class LivesPopup : UIPanel
{
    private const int AlwaysAllowAdToggle = 1143;

    /// <summary>
    /// Static, so the setting outlasts a closed popup, until a world reset clears it.
    /// </summary>
    private static bool m_AlwaysAllowAd;

    [Authored] private Label m_LivesText = null!;
    [Authored] private Label m_TimerText = null!;
    [Authored] private SceneObject m_NextLife = null!;
    [Authored] private PurchaseLife[] m_Offers = [];
    [Authored] private SceneObject m_AdvertLives = null!;
    [Authored] private ShopBundle m_BundleLivesTemplate = null!;
    [Authored] private Transform m_BundleLivesParent = null!;
    [Authored] private SceneObject m_ButtonBlock = null!;

    private ShopBundle? m_BundleLives;
    private Action? m_OnQuitCallback;
    private Action? m_OnPurchaseCallback;

    static LivesPopup() => World.OnReset(() => m_AlwaysAllowAd = false);

    /// <summary>Runs when the popup is closed without a purchase. Set it after the push.</summary>
    public Action? OnQuitCallback { set => m_OnQuitCallback = value; }

    /// <summary>Runs when the popup has closed after a purchase. Set it after the push.</summary>
    public Action? OnPurchaseCallback { set => m_OnPurchaseCallback = value; }

    /// <summary>Asking also settles how many lives the next advert gives.</summary>
    public bool ShowAdvertLives => (LivesManager.Instance.ReadyToShowAdvertLives && AdvertCostItem.IsReady) || m_AlwaysAllowAd;

    public void SetLivesText(string text) => m_LivesText.Text = text;

    public void SetTimerText(string text)
    {
        m_TimerText.Text = text;
        m_NextLife.SetActive(text.Length > 0);
    }

    public override void OnPushedToStack()
    {
        m_OnQuitCallback = m_OnPurchaseCallback = null;
        HideBlocker();
        // The copy is kept for later pushes, so that the click listener is added to it once.
        if (m_BundleLives == null)
        {
            m_BundleLives = m_BundleLivesTemplate.Copy(m_BundleLivesParent);
            m_BundleLives.GetComponent<Button>()!.OnClick.AddListener(BundleClick);
        }

        Arbiscope.AddToggle(AlwaysAllowAdToggle, "Always allow ad for lives", m_AlwaysAllowAd, on => m_AlwaysAllowAd = on);
    }

    public override void OnPoppedFromStack() => Arbiscope.RemoveToggle(AlwaysAllowAdToggle);

    public override void OnShow()
    {
        // Asked before the offers are filled: the getter settles MaxLivesForAd and AdQuantitySeen,
        // from which the advert offer then reads its number of lives.
        m_AdvertLives.SetActive(ShowAdvertLives);
        ShowWhatChanges();
        Array.ForEach(m_Offers, InitialisePurchaseBar);

        DynamicStoreItem? bundle = LivesManager.Instance.LivesBundle;
        m_BundleLivesParent.SceneObject.SetActive(bundle != null);
        if (bundle != null)
        {
            m_BundleLives!.Initialise(bundle, destroyOnPurchase: false, PurchaseBundleCallback, HideBlocker, HideBlocker);
        }
    }

    public override void OnGainedFocus() => HideBlocker();

    [Callable]
    public void ButtonEvent_CloseButton()
    {
        if (!m_ButtonBlock.ActiveSelf && UserInputLock.AttemptLock() && PopSelf())
        {
            m_OnQuitCallback?.Invoke();
        }
    }

    protected override void OnFrame() => ShowWhatChanges();

    private void ShowWhatChanges()
    {
        // Only taken away: an offer that turned up now would push the others from under the pointer.
        if (!ShowAdvertLives && Focued)
        {
            m_AdvertLives.SetActive(false);
        }

        // Whole minutes, not hours: 125 seconds give 2:05, and three hours give 180:00. At zero or
        // below the text is empty, and SetTimerText then hides m_NextLife.
        var left = new TimeSpan(LivesManager.Instance.TimeUntilNextLife);
        SetLivesText($"{LivesManager.Instance.NumberOfLives}");
        SetTimerText(left > TimeSpan.Zero ? $"{(int)left.TotalMinutes}:{left.Seconds:00}" : "");
    }

    /// <summary>
    /// The offers get CloseAfterPurchase and not the callback itself, which may be set only after
    /// they were filled; the field is read when the purchase is done.
    /// </summary>
    private void InitialisePurchaseBar(PurchaseLife offer) => offer.Initialise(m_ButtonBlock, CloseAfterPurchase);

    /// <summary>
    /// Lowered again by whichever of the three callbacks given to Initialise in OnShow runs.
    /// </summary>
    private void BundleClick() => m_ButtonBlock.SetActive(true);

    private void PurchaseBundleCallback()
    {
        HideBlocker();
        CloseAfterPurchase();
    }

    private void CloseAfterPurchase() => PopThen(m_OnPurchaseCallback);

    private void HideBlocker() => m_ButtonBlock.SetActive(false);
}
