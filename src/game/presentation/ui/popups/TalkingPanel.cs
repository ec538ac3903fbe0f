namespace Zimbler.Presentation;

/// <summary>A panel that types somebody's words while he says them.</summary>
public abstract class TalkingPanel : IntroOutroPanel
{
    [Authored] private Label m_NameText = null!;
    [Authored] private TextTyper m_MessageText = null!;
    [Authored] private float m_SpeakingLengthOffset = 0.2f;

    private Action? m_ButtonCallback;
    private eVoiceEmotion m_Emotion;

    protected ShipCharacter? Speaker { get; private set; }

    protected virtual SceneObject NamePlate => m_NameText.Transform.Parent!.SceneObject;

    public override void OnPushedToStack() => (Speaker, m_ButtonCallback) = (null, null);

    public void SetMessageText(string text) => m_MessageText.SetText(text);

    public void SetNameText(string text)
    {
        m_NameText.Text = text;
        NamePlate.SetActive(text != "");
    }

    protected void SetSpeech(string text, ShipCharacter? speaker, eVoiceEmotion emotion, Action? whenClosed)
    {
        (Speaker, m_Emotion, m_ButtonCallback) = (speaker, emotion, whenClosed);
        SetMessageText(text);
        SetNameText(speaker != null ? speaker.CharacterName : "");
    }

    protected void Speak(Action whenTyped)
    {
        m_MessageText.StartTyping(whenTyped);
        if (Speaker != null)
        {
            Speaker.StartTalking(m_MessageText.TypingTime + m_SpeakingLengthOffset, m_Emotion);
        }
    }

    /// <summary>While he speaks, this completes his words; after that it closes the panel.</summary>
    protected void CompleteOrClose()
    {
        if (!m_MessageText.IsTyping)
        {
            PanelOutro();
            return;
        }

        m_MessageText.SpeedUpTyping();
        if (Speaker != null)
        {
            Speaker.StopTalking();
        }
    }

    protected override void InactiveStateStart() => m_ButtonCallback?.Invoke();
}
