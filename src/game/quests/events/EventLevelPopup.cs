/*
 * Puts up a guest's picture and line, or, with m_HidePopup set, only the close button.
 * InitialSetup hands the line to the base panel, and ActiveStateStart has it spoken unless the
 * bubble is hidden. The back button and the close button end in the same method.
 */
namespace Zimbler.Quests;

/// <summary>A guest offers his next level. The room behind stays within reach: its play button is the way to say yes.</summary>
public sealed class EventLevelPopup : TalkingPanel, IBackButtonHandler
{
    [Authored] private SceneObject m_Popup = null!;
    [Authored] private CanvasImage m_CharacterImage = null!;
    [Authored] private SceneObject m_CloseButton = null!;
    [Authored] private bool m_HidePopup;

    public override void OnPushedToStack()
    {
        base.OnPushedToStack();
        // With the bubble shown, the button waits for the callback given to Speak. With it hidden
        // nothing is spoken, so it must be there from the start.
        m_CloseButton.SetActive(m_HidePopup);
        m_Popup.SetActive(!m_HidePopup);
    }

    public void InitialSetup(string text, ShipCharacter? character, eVoiceEmotion emotion, EventBase? liveEvent, Action? callback)
    {
        m_CharacterImage.Sprite = liveEvent?.ToastIcon ?? m_CharacterImage.Sprite;
        SetSpeech(text, character, emotion, callback);
    }

    public void OnBack() => ButtonEvent_CancelButton();

    [Callable]
    public void ButtonEvent_CancelButton()
    {
        if (CurrentState == PanelStates.Active)
        {
            CompleteOrClose();
        }
    }

    protected override void ActiveStateStart()
    {
        if (!m_HidePopup)
        {
            Speak(() => m_CloseButton.SetActive(true));
        }
    }
}
