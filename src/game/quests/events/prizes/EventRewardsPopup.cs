/*
 * Lists an event's prize tiers as cards and plays the filling of a full one. InitialSetup must
 * follow the push, since OnPushedToStack clears the event and OnFrame does nothing without one.
 * OnFrame moves the state from Opening to Normal once the animator is idle, and starts the reward
 * sequence when the shown tier is full. That sequence either hands back to Normal for another full
 * tier or closes the panel.
 */
namespace Zimbler.Quests;

/// <summary>
/// An event's prize list. If a tier is full, it shows that filling and closes itself. It pays nothing: whoever opened it claims the
/// tier afterwards.
/// </summary>
public sealed class EventRewardsPopup : UIPanel
{
    [Authored] private EventPrizeTemplate m_PrizeTemplate = null!;
    [Authored] private Label m_EventNameText = null!;
    [Authored] private CountdownTimer m_TimeLeftText = null!;
    [Authored] private CanvasImage m_EventCostumeImage = null!;
    [Authored] private Label m_ScoreText = null!;
    [Authored] private Label m_RewardsCollectedText = null!;
    [Authored] private PageList m_HorizontalPager = null!;
    [Authored] private Animator m_Animator = null!;
    [Authored] private EventRewardBanner m_EventRewardBanner = null!;
    [Authored] private EventRewardBundle m_EventRewardBundle = null!;
    [Authored] private UIAudioSource m_FillingSound = null!;
    [Authored] private UIAudioSource m_FullSound = null!;

    private readonly List<EventPrizeTemplate> m_Cards = [];
    private State m_State;
    private EventBase? m_Event;
    private Action? m_Callback;
    /// <summary>
    /// The tier on show, copied from the event. It runs ahead of the event's own tier during the
    /// sequence, because nothing has been claimed yet.
    /// </summary>
    private int m_CurrentRewardTier;
    /// <summary>
    /// Whole minutes last written, or -1 once time is up. InitialSetup puts in long.MinValue, which
    /// no real time matches, to force a first write.
    /// </summary>
    private long m_MinutesShown;
    private bool m_PagerHasSettled;

    private enum State
    {
        Opening,
        Normal,
        Rewarding,
    }

    /// <summary>
    /// Needs an event, so it may be read only after InitialSetup.
    /// </summary>
    private bool ShownTierIsFull => m_Event!.TierPointsCollected(m_CurrentRewardTier) >= m_Event.TierPointsNeeded(m_CurrentRewardTier);

    /// <summary>
    /// The cast keeps the division from being cut to a whole number: 30 of 40 points gives 0.75,
    /// not 0.
    /// </summary>
    private float ShownTierFraction => Maths.Clamp01((float)m_Event!.TierPointsCollected(m_CurrentRewardTier) / m_Event.TierPointsNeeded(m_CurrentRewardTier));

    public override void OnPushedToStack() => (m_Event, m_Callback) = (null, null);

    // Being hidden has ended a running sequence and reset the animator, so the list is built anew.
    public override void OnShow()
    {
        m_State = State.Opening;
        m_HorizontalPager.Clear();
        m_Cards.Clear();
        m_RewardsCollectedText.SceneObject.SetActive(true);
        RefreshBundle();
    }

    public void InitialSetup(EventBase liveEvent, Action? callback)
    {
        m_Event = liveEvent;
        m_Callback = callback;
        m_CurrentRewardTier = liveEvent.CurrentRewardTier;
        m_MinutesShown = long.MinValue;
        m_EventRewardBanner.Initialize((int)liveEvent.ID);
        m_EventNameText.Text = liveEvent.EventName;
        m_EventCostumeImage.Sprite = liveEvent.EventOutfit?.CharacterIcon ?? liveEvent.EventCharacterPortrait;
        SetTimeText();
        UpdateTexts();
        RefreshBundle();
    }

    public void RefreshBundle()
    {
        // OnShow calls this too, and there may be no event yet at that time.
        if (m_Event != null)
        {
            // After a purchase, or at midnight, it may be another one.
            m_EventRewardBundle.Initialize(m_Event);
        }

        if (m_Animator.IsReady)
        {
            m_Animator.SetBool("BundleOffer", m_Event != null && EventRewardBundle.BundleOf(m_Event) != null);
        }
    }

    [Callable]
    public void ButtonEvent_DismissPopup() => PopThen(m_Callback);

    [Callable]
    public void ButtonEvent_ShowEventInfoPopup() => m_Event?.ShowEventIntroUI(null);

    protected override void OnFrame()
    {
        if (m_Event == null)
        {
            return;
        }

        SetTimeText();
        // The cards wait for the end of the opening animation. Until then the state stays Opening,
        // so no sequence can start on an empty list.
        if (m_State == State.Opening && m_Animator.GetState().Name == "EventRewards_Idle")
        {
            m_State = State.Normal;
            InitializePrizeList(m_Event);
        }
        else if (m_State == State.Normal && ShownTierIsFull)
        {
            StartRoutine(DoRewardSequence());
        }

        // Scrolling by hand is off during the sequence, which moves the pager itself and waits for
        // it to settle.
        m_HorizontalPager.ManualScrolling = m_State == State.Normal;
    }

    private void SetTimeText()
    {
        TimeSpan left = m_Event!.TimeRemaining;
        // 90 seconds left gives 1 and 30 seconds gives 0. The end gives -1, so it still counts as
        // a change from 0 and the closing text gets written.
        long minutes = left > TimeSpan.Zero ? (long)left.TotalMinutes : -1;
        if (m_MinutesShown != minutes)
        {
            m_MinutesShown = minutes;
            m_TimeLeftText.SetTime(left, left > TimeSpan.Zero ? Texts.Of(LocalisationEnum.EventEndInLabel) + " {0}" : Texts.Of(LocalisationEnum.Event_Over));
            RefreshBundle();
        }
    }

    private void UpdateTexts()
    {
        m_ScoreText.Text = m_Event!.ScoreText;
        // The cap keeps a tier past the last from showing as, say, 6 of 5.
        m_RewardsCollectedText.Text = Texts.Of(
            LocalisationEnum.EventUITotalRewards, $"{Math.Min(m_Event.CurrentRewardTier, m_Event.RewardCount)}", $"{m_Event.RewardCount}");
    }

    private void InitializePrizeList(EventBase liveEvent)
    {
        // With tier 2 current at 199 of 200 points, tiers 0 and 1 get 100 and later ones 0. Tier 2
        // is rounded up from 99.5 to 100, then capped at 99, so that an unfinished card stays
        // locked.
        for (int tier = 0; tier < liveEvent.RewardCount; tier++)
        {
            // A full tier starts half filled, so that the sequence has something to show.
            int percent = tier < m_CurrentRewardTier ? 100 : tier > m_CurrentRewardTier ? 0 : ShownTierIsFull ? 50 : Math.Min(Maths.CeilToInt(ShownTierFraction * 100f), 99);
            m_Cards.Add(m_PrizeTemplate.Copy(m_HorizontalPager.Transform));
            m_Cards[tier].Initialise(percent, tier + 1, liveEvent.GetRewardTierTemplate(tier) ?? liveEvent.DefaultPrizeSprite, liveEvent.FirstPrizeOf(tier));
        }

        m_HorizontalPager.JumpTo(m_CurrentRewardTier);
    }

    private IEnumerator<Wait> DoRewardSequence()
    {
        (m_State, m_PagerHasSettled) = (State.Rewarding, false);

        // What has been claimed does not count the prize that is being won here.
        m_RewardsCollectedText.SceneObject.SetActive(false);
        // The settled flag was cleared before this move, so the wait below ends only on a settle
        // reported after that.
        m_HorizontalPager.GoTo(m_CurrentRewardTier);
        yield return Wait.Until(() => m_PagerHasSettled);
        yield return Fill(to: 1f);
        // The old tier's card is unlocked and the tier then moves on, so everything below is about
        // the next one.
        m_Cards[m_CurrentRewardTier++].MarkAsUnlocked();
        m_FullSound.Play();
        yield return Wait.Seconds(0.1f);
        // One run can fill several tiers. Back in Normal, OnFrame sees the next full tier and
        // starts the sequence again, so the panel stays open.
        if (ShownTierIsFull)
        {
            m_State = State.Normal;
            yield break;
        }

        // After the last tier there is no card left to fill.
        if (m_CurrentRewardTier < m_Cards.Count)
        {
            m_HorizontalPager.GoTo(m_CurrentRewardTier);
            yield return Fill(to: ShownTierFraction);
        }

        yield return Wait.Seconds(0.5f);

        // The prize would open over the guest's intro, should the player be reading that.
        yield return Wait.Until(() => Focued);
        ButtonEvent_DismissPopup();
    }

    /// <summary>
    /// Adds the frame's time to the bar until it reaches the target, so going from 0.5 to 1 takes
    /// half a second.
    /// </summary>
    private Wait Fill(float to)
    {
        EventPrizeTemplate card = m_Cards[m_CurrentRewardTier];
        m_FillingSound.Play();
        return Wait.Until(() => (card.Progress = MathF.Min(card.Progress + Time.DeltaTime, to)) >= to);
    }

    [Callable]
    private void OnPagerSettled() => m_PagerHasSettled = true;
}
