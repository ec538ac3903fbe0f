namespace Zimbler.Presentation;

/// <summary>Somebody of the crew speaks. A first click completes his words, the next one closes the bubble.</summary>
public abstract class SpeechPopup : IntroOutroPanel
{
    [Authored] private SceneObject m_LeftArrow = null!;
    [Authored] private SceneObject m_RightArrow = null!;
    [Authored] private SceneObject m_NamePlate = null!;
    [Authored] private Label m_NameText = null!;
    [Authored] private TextTyper m_MessageText = null!;
    [Authored] private SceneObject m_Arrows = null!;
    [Authored] private float m_SpeakingLengthOffset = 0.2f;
    [Authored] private UIAudioSource m_UIAudioSource = null!;

    private Action? m_ButtonCallback;
    private ShipCharacter? m_Character;
    private eVoiceEmotion m_Emotion;
    private float m_SpeechTime;

    /// <summary>The side on which the speaker stands.</summary>
    public enum Position
    {
        Left,
        Right,
    }

    protected ShipCharacter? Speaker => m_Character;

    public override void OnPushedToStack()
    {
        (m_Character, m_ButtonCallback) = (null, null);
        m_Arrows.SetActive(false);
    }

    public void InitialSetup(string lPopupText, ShipCharacter? lCharacter, eVoiceEmotion lEmotion, Position lPosition, Action? lButtonCallback)
    {
        (m_Character, m_Emotion, m_ButtonCallback) = (lCharacter != null ? lCharacter : m_Character, lEmotion, lButtonCallback);
        SetMessageText(lPopupText);
        SetNameText(m_Character != null ? m_Character.CharacterName : "");
        if (Enum.IsDefined(lPosition))
        {
            m_LeftArrow.SetActive(lPosition == Position.Left);
            m_RightArrow.SetActive(lPosition == Position.Right);
        }

        m_SpeechTime = m_MessageText.TypingTime + m_SpeakingLengthOffset;
    }

    public void SetMessageText(string lText) => m_MessageText.SetText(lText);

    public void SetNameText(string lText)
    {
        m_NameText.Text = lText;
        m_NamePlate.SetActive(lText != "");
    }

    [Callable]
    public void ButtonEvent_OkButton()
    {
        if (CurrentState is PanelStates.Outro or PanelStates.Inactive)
        {
            return;
        }

        if (LocalData.VolumeAmbient > 0f)
        {
            m_UIAudioSource.Play();
        }

        // A click during the intro must not send away words that nobody has seen.
        ActiveState();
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
        m_MessageText.StartTyping(() => m_Arrows.SetActive(true));
        if (m_Character != null)
        {
            m_Character.StartTalking(m_SpeechTime, m_Emotion);
        }
    }

    protected override void InactiveStateStart() => m_ButtonCallback?.Invoke();
}
