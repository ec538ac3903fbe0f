namespace Zimbler.Presentation;

/// <summary>Somebody of the crew speaks. A first click completes his words, the next one closes the bubble.</summary>
public abstract class SpeechPopup : TalkingPanel
{
    [Authored] private SceneObject m_LeftArrow = null!;
    [Authored] private SceneObject m_RightArrow = null!;
    [Authored] private SceneObject m_NamePlate = null!;
    [Authored] private SceneObject m_Arrows = null!;
    [Authored] private UIAudioSource m_UIAudioSource = null!;

    /// <summary>The side on which the speaker stands.</summary>
    public enum Position
    {
        Left,
        Right,
    }

    protected override SceneObject NamePlate => m_NamePlate;

    protected SceneObject Tail => m_RightArrow.ActiveSelf ? m_RightArrow : m_LeftArrow;

    public override void OnPushedToStack()
    {
        base.OnPushedToStack();
        m_Arrows.SetActive(false);
    }

    public void InitialSetup(string lPopupText, ShipCharacter? lCharacter, eVoiceEmotion lEmotion, Position lPosition, Action? lButtonCallback)
    {
        SetSpeech(lPopupText, lCharacter != null ? lCharacter : Speaker, lEmotion, lButtonCallback);
        if (Enum.IsDefined(lPosition))
        {
            m_LeftArrow.SetActive(lPosition == Position.Left);
            m_RightArrow.SetActive(lPosition == Position.Right);
        }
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
        CompleteOrClose();
    }

    protected override void ActiveStateStart() => Speak(() => m_Arrows.SetActive(true));
}
