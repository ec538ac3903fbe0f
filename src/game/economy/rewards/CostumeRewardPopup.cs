/*
 * Greets the player with a won outfit and fills its experience bar if it was a repeat.
 * OnPushedToStack clears the last outfit, so Initialise has to come after it and before OnShow.
 * OnShow sets the bar to where it stood before the win and starts the animation; when the intro
 * state is left, StartBarUpdate lets OnFrame move the bar. Both ways out, dismissal and the advert
 * spin, pop the panel and run the caller's callback.
 */
namespace Zimbler.Economy;

/// <summary>Announces an outfit that was won, and may offer another spin for an advert. It neither gives nor saves.</summary>
public sealed class CostumeRewardPopup : UIPanel, IBackButtonHandler
{
    private const string FashionistaBool = "ShowFashionista";

    [Authored] private Animator m_Animator = null!;
    [Authored] private CanvasImage m_WinnerImage = null!;
    [Authored] private OutfitCard m_Card = null!;
    [Authored] private Label m_MessageText = null!;
    [Authored] private float m_ClickWaitTime;
    [Authored] private XPBarFill m_Fill = null!;
    [Authored] private Button m_ButtonAdvertSpin = null!;
    [Authored] private SceneObject m_OkButton = null!;
    [Authored] private Fanfare m_Fanfare = null!;
    [Authored] private Confetti m_Confetti = null!;

    private CharacterManager.CharacterData? m_Costume;
    private Action? m_Callback;
    private float m_ClickTimer;
    private bool m_IsFTUX;
    private bool m_Filling;

    /// <summary>One free spin for each paid one, and only while there is a whole wheel to spin again.</summary>
    public static bool ReRollSpinEnable =>
        GameConfigurationData.Instance.GetAdInfoData("RerollSpin") is { enable: true }
        && GameController.Instance.CheckComplete(planet: 0, sector: 3, level: 0)
        && ReplicatorItemsManager.Instance is { WatchAdForReRollSpin: false, CountLastReplicatorList: > 0 } prizes
        && prizes.CountLastReplicatorList == prizes.GetBucket(prizes.LastReplicatorData.ItemBucketToUse)?.PrizeWheelSlots;

    /// <param name="saveOnDismiss">Has no effect: whoever gave the outfit has saved it.</param>
    public void Initialise(CharacterManager.CharacterData outfit, bool isFTUX, Action? onDismiss, bool saveOnDismiss)
    {
        (m_Costume, m_IsFTUX, m_Callback) = (outfit, isFTUX, onDismiss);
        m_WinnerImage.Sprite = outfit.CharacterIcon;
        m_Card.Show(outfit);
        // Whether a spin is offered is settled once, here; whether an advert can be shown right
        // now is asked again on every frame and only greys the button.
        m_ButtonAdvertSpin.SceneObject.SetActive(ReRollSpinEnable);
    }

    public override void OnPushedToStack()
    {
        (m_ClickTimer, m_Costume, m_Callback) = (0f, null, null);
        m_OkButton.SetActive(false);
    }

    public override void OnShow()
    {
        // Without Initialise since the last push there is no outfit, and nothing is played.
        if (m_Costume == null)
        {
            return;
        }

        // Experience above 0 marks an outfit that was won before. It selects the message and shows
        // the bar.
        bool duplicate = m_Costume.XP > 0;
        m_MessageText.Text = Texts.Of(
            duplicate ? LocalisationEnum.StoryTask_CostumeUpgrade : LocalisationEnum.StoryTask_NewCostumeAvailable);
        // Holds the bar still until the intro animation has ended and StartBarUpdate is called.
        m_Filling = false;
        // StartAt also resets the target to the start, so the new target must be set after it.
        // BeforeDuplicate takes the experience of the latest copy off again to find the old
        // position.
        m_Fill.StartAt(XPBarFill.BeforeDuplicate(m_Costume));
        AddToBarXP(m_Costume.CurrentLevelProgress);
        m_Animator.SetBool("ShowProgressBar", duplicate);
        m_Animator.SetBool(FashionistaBool, !duplicate && !m_IsFTUX);
        m_Animator.SetTrigger("PrizePopup_Activate");
        m_Confetti.Burst();
        m_Fanfare.Play(m_Costume.Rarity);
    }

    public void AddToBarXP(float target) => m_Fill.AddToBarXP(target);

    public void StartBarUpdate() => m_Filling = true;

    public void OnBack() => ButtonEvent_Dismiss();

    [Callable]
    public void ButtonEvent_Dismiss()
    {
        // The back button comes through here too, so the wait is tested again instead of relying
        // on the OK button being hidden.
        if (m_ClickTimer > m_ClickWaitTime)
        {
            PopThen(m_Callback);
        }
    }

    [Callable]
    public void ButtonEvent_WatchAdReRollSpin()
    {
        if (QzAdManager.Instance.CanShowAd)
        {
            QzAdManager.Instance.ShowRewardedAd("Replicator", "ExtraSpin", ReSpin, null);
        }
    }

    protected override void OnFrame()
    {
        // Unscaled time lets the wait run out even while the game's time scale is 0.
        m_ClickTimer += Time.UnscaledDeltaTime;
        m_OkButton.SetActive(m_ClickTimer > m_ClickWaitTime);
        m_ButtonAdvertSpin.Interactable = QzAdManager.Instance.CanShowAd;
        if (m_Filling)
        {
            m_Fill.Step();
            // True once for each StartAt, so the animator is told a single time that the bar is
            // full.
            if (m_Fill.HasJustFilled())
            {
                m_Animator.SetBool("ProgressBarFull", true);
                // A new outfit sets this flag in OnShow, a repeated one only when its bar is full,
                // and during the FTUX it stays off in both cases.
                m_Animator.SetBool(FashionistaBool, !m_IsFTUX);
            }
        }
    }

    // The pause goes on top of whatever the caller does next.
    private void ReSpin() => PopThen(m_Callback + (() => UIManager.Instance.Push<ReSpinPause>()));
}
