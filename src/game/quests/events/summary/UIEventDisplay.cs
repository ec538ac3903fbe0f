/*
 * Counts up one event's points from the run and then plays the outfit's bonus. OnCreate ties Pulse
 * and ShowBonus to the counter, Setup fills the token, and UIEventSummaryPanel begins the count on
 * entering. m_Event also serves as a switch: while it is null, both callbacks leave the animator
 * alone.
 */
namespace Zimbler.Quests;

/// <summary>One event's token on the summary: it counts the run's points, and then shows the outfit that has multiplied them.</summary>
public sealed class UIEventDisplay : Component
{
    [Authored] private CanvasImage m_IconImage = null!;
    [Authored] private Animator m_Animator = null!;
    [Authored] private Counter m_Counter = null!;
    [Authored] private UIAudioSource m_AudioClipSource = null!;
    [Authored] private Label m_NameText = null!;
    [Authored] private Label m_BonusText = null!;
    [Authored] private CanvasImage m_OutfitImage = null!;

    private EventBase? m_Event;

    public Counter Counter => m_Counter;

    public void Setup(EventBase liveEvent, float seconds)
    {
        // Cleared before the counter is touched, so an update raised during its setup cannot pulse
        // for an earlier event.
        m_Event = null;
        m_Counter.Setup(0, liveEvent.UserData.LastPointsCollected, seconds, isTotalTime: true, delay: 0f);
        (m_Event, m_IconImage.Sprite, m_AudioClipSource.clip) = (liveEvent, liveEvent.ToastIcon, liveEvent.CounterAudioClip);
        (m_NameText.Text, m_BonusText.Text) = (liveEvent.EventName, $"x{liveEvent.CurrentMultiplier}");
        m_OutfitImage.Sprite = CharacterManager.Instance.CurrentCharacter.CharacterIcon;
    }

    protected override void OnCreate()
    {
        m_Counter.OnCounterUpdate += Pulse;
        m_Counter.OnCounterFinished += ShowBonus;
    }

    private void Pulse()
    {
        if (m_Event != null)
        {
            m_Animator.SetTrigger("Pulse");
            if (m_AudioClipSource.clip != null)
            {
                m_AudioClipSource.Play();
            }
        }
    }

    private void ShowBonus()
    {
        if (m_Event is { WearingBonusOutfit: true } or { WearingEventOutfit: true })
        {
            // If both outfit flags are true, the bonus outfit's animation wins.
            m_Animator.SetTrigger(m_Event.WearingBonusOutfit ? "EventToken_OutfitBoost" : "EventToken_EventBoost");
        }

        // Ends the token's part: a later counter callback finds no event and plays nothing.
        m_Event = null;
    }
}
