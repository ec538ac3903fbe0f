/*
 * Offers to multiply the coins of a level in return for an advert. Initialize hides the offer and
 * schedules StartDoubleReward, which reads the advert's settings and shows the offer if they are
 * enabled. WatchAd stops the game's time and plays the advert, and DoubleRewardAction then pays,
 * saves and updates the summary. m_AdInfo marks an open offer: it is null before the delay is over
 * and again after the payment, which keeps WatchAd from paying twice for one level.
 */
namespace Zimbler.Economy;

/// <summary>The summary's offer to multiply a level's coins for an advert.</summary>
public sealed class DoubleReward : Component
{
    [Authored] private Animator? m_TextAnimator;
    [Authored] private Label? m_CurrencyText;
    [Authored] private float m_Delay;
    [Authored] private Button m_Button = null!;
    [Authored] private Label m_FactorText = null!;

    private AD_Info? m_AdInfo;
    private int m_CurrencyCostToDouble;
    private CollectableSummaryState? m_CurrencySummaryState;

    /// <summary>The offer stays hidden until its delay is over.</summary>
    public void Initialize(int coins, CollectableSummaryState? summary)
    {
        (m_CurrencyCostToDouble, m_CurrencySummaryState, m_AdInfo) = (coins, summary, null);
        SceneObject.SetActive(false);
        // Drops a call still pending from an earlier Initialize, which could otherwise open the
        // offer before the new delay is over.
        CancelInvoke();
        Invoke(nameof(StartDoubleReward), m_Delay);
    }

    [Callable]
    public void StartDoubleReward()
    {
        // With no coins to multiply, or before that level is complete, the settings stay null and
        // the offer stays hidden.
        bool worthIt = m_CurrencyCostToDouble > 0 && GameController.Instance.CheckComplete(planet: 0, sector: 0, level: 1);
        m_AdInfo = worthIt ? GameConfigurationData.Instance.GetAdInfoData(nameof(DoubleReward)) : null;
        m_FactorText.Text = $"x{m_AdInfo?.value}";
        SceneObject.SetActive(m_AdInfo is { enable: true });
    }

    [Callable]
    public void WatchAd()
    {
        if (QzAdManager.Instance.CanShowAd && m_AdInfo is { enable: true } advert)
        {
            // Both callbacks set the scale back to 1; without that the game would stay frozen
            // after the advert.
            Time.Scale = 0f;
            QzAdManager.Instance.ShowRewardedAd("LevelSummary", nameof(DoubleReward), () => DoubleRewardAction(advert.value), () => Time.Scale = 1f);
        }
    }

    protected override void OnFrame() => m_Button.Interactable = QzAdManager.Instance.CanShowAd;

    private void DoubleRewardAction(int factor)
    {
        // Only the part beyond the level's own coins is added to the wallet. A factor of 3 on 50
        // coins adds 100, and the labels show 150; a factor of 1 or less adds nothing.
        int extra = Math.Max(factor - 1, 0) * m_CurrencyCostToDouble;
        Wallet.CurrencyCoins += extra;
        KestraneSaveFile.Instance.Save();
        (Time.Scale, m_AdInfo) = (1f, null);
        SceneObject.SetActive(false);

        m_CurrencyText?.SetNumber(m_CurrencyCostToDouble + extra);
        m_TextAnimator?.SetTrigger("Pulse");
        m_CurrencySummaryState?.SetupCoins(m_CurrencyCostToDouble + extra, firstSetUp: false);
    }
}
