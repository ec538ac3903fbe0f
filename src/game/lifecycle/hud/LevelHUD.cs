/*
 * Passes what happens in a run on to the labels, animators and widgets of the panel. The setters
 * are called as values change and hold no state here. Being pushed to the stack prepares the panel
 * for a run by choosing and emptying the strip of models, while each showing refreshes the
 * counters and the multiplier badge. The pause button and the back button open the same popup.
 */
namespace Zimbler.Lifecycle;

/// <summary>The panel that shows while a level is played. Gameplay reaches it through the <see cref="GameController"/>.</summary>
public sealed partial class LevelHUD : UIPanel, IBackButtonHandler
{
    [Authored] private Label m_Score = null!;
    [Authored] private Animator m_ScoreAnimator = null!;
    [Authored] private MultiplierMeter m_MultiplierMeter = null!;
    [Authored] private Label m_MultiplierText = null!;
    [Authored] private MultiplierHUD m_MultiplierHUD = null!;
    [Authored] private Animator m_SpeedTierAnimator = null!;

    /// <summary>One for each level of the speed meter.</summary>
    [Authored] private string[] m_SpeedTierTriggers = [];
    [Authored] private EventCollectToast m_EventCollectToast = null!;
    [Authored] private SkillIcon m_dashCooldown = null!;

    public void SetScore(int score)
    {
        m_Score.SetNumber(score);
        m_ScoreAnimator.SetTrigger("Collect");
    }

    public void SetupMultiplierMeter(SpeedIncrementData data) => m_MultiplierMeter.Setup(data);

    public void SetMaxMultiplierLevelShown(int level) => m_MultiplierMeter.MaxMultiplierLevelShown = level;

    public void SetSpeed(int level)
    {
        m_MultiplierMeter.SetSpeed(level);
        // The cast turns a negative level into a huge number, so one test rejects both ends: -1
        // becomes 4294967295. A level without a trigger still moves the meter.
        if ((uint)level < m_SpeedTierTriggers.Length)
        {
            m_SpeedTierAnimator.SetTrigger(m_SpeedTierTriggers[level]);
        }
    }

    /// <summary>
    /// Only the label uses the argument. The badge reads the level from the ScoreManager itself, so
    /// that must be updated before this call or the two will differ.
    /// </summary>
    public void SetMultiplier(int multiplierLevel)
    {
        m_MultiplierText.Text = PlayerController.Instance.ScoreManager.SpeedMeterData.GetMultiplierLevelName(multiplierLevel);
        m_MultiplierHUD.SetMultiplierText();
    }

    public void IconSkillEnable(bool ready) => m_dashCooldown.Show(ready);

    /// <summary>
    /// Accepts null and then shows nothing, so callers may pass on an event that was not found.
    /// </summary>
    public void ShowEventToast(EventBase? liveEvent)
    {
        if (liveEvent != null)
        {
            m_EventCollectToast.Initialise(liveEvent);
        }
    }

    public void ShowEventToast(EventBase liveEvent, int toastIndex) => m_EventCollectToast.Initialise(liveEvent, toastIndex);

    public void ShowQuestToast() => m_EventCollectToast.Initialise(QuestManager.Instance.RandomToastData, QuestManager.Instance.ToastIcon);

    [Callable]
    public void OnClickPauseGame() => PausePopup.Open();

    public void OnBack() => PausePopup.Open();

    // The badge needs no switching off: its animator forgets everything while the panel lies in its pool.
    public override void OnPushedToStack()
    {
        m_EventCollectToast.Cancel();
        // This also empties the strip, so in OnShow it would wipe the gathered models at every
        // showing.
        ChooseStrip();
    }

    public override void OnShow()
    {
        ShowCounters();
        // The badge ignores changes while it is inactive, so it has to catch up here.
        m_MultiplierHUD.SetMultiplierText();
    }

    public override void OnHide() => m_EventCollectToast.Cancel();
}
