namespace Zimbler.Quests;

/// <summary>A guest offers his next level. The room behind stays within reach: its play button is the way to say yes.</summary>
public sealed class EventLevelPopup : IntroOutroPanel, IBackButtonHandler
{
    [Authored] private SceneObject m_Popup = null!;
    [Authored] private Label m_NameText = null!;
    [Authored] private TextTyper m_MessageText = null!;
    [Authored] private CanvasImage m_CharacterImage = null!;
    [Authored] private SceneObject m_CloseButton = null!;
    [Authored] private float m_SpeakingLengthOffset = 0.2f;
    [Authored] private bool m_HidePopup;

    private Action? m_ButtonCallback;
    private ShipCharacter? m_Character;
    private eVoiceEmotion m_Emotion;

    public override void OnPushedToStack()
    {
        (m_Character, m_ButtonCallback) = (null, null);
        m_CloseButton.SetActive(m_HidePopup);
        m_Popup.SetActive(!m_HidePopup);
    }

    public void InitialSetup(string text, ShipCharacter? character, eVoiceEmotion emotion, EventBase? liveEvent, Action? callback)
    {
        (m_Character, m_Emotion, m_ButtonCallback) = (character, emotion, callback);
        m_CharacterImage.Sprite = liveEvent?.ToastIcon ?? m_CharacterImage.Sprite;
        SetMessageText(text);
        SetNameText(character != null ? character.CharacterName : "");
    }

    public void SetMessageText(string text) => m_MessageText.SetText(text);

    public void SetNameText(string text)
    {
        m_NameText.Text = text;
        m_NameText.Transform.Parent!.SceneObject.SetActive(text != "");
    }

    public void OnBack() => ButtonEvent_CancelButton();

    /// <summary>While he speaks, it completes his words; after that it closes the popup.</summary>
    [Callable]
    public void ButtonEvent_CancelButton()
    {
        if (CurrentState != PanelStates.Active)
        {
            return;
        }

        if (!m_MessageText.IsTyping)
        {
            PanelOutro();
            return;
        }

        m_MessageText.SpeedUpTyping();
        if (m_Character != null)
        {
            m_Character.StopTalking();
        }
    }

    protected override void ActiveStateStart()
    {
        if (m_HidePopup)
        {
            return;
        }

        m_MessageText.StartTyping(() => m_CloseButton.SetActive(true));
        if (m_Character != null)
        {
            m_Character.StartTalking(m_MessageText.TypingTime + m_SpeakingLengthOffset, m_Emotion);
        }
    }

    protected override void InactiveStateStart() => m_ButtonCallback?.Invoke();
}
