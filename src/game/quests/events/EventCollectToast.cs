namespace Zimbler.Quests;

/// <summary>The HUD's banner for a mission that is met, or a run that does well for an event. It slides in and leaves by itself.</summary>
public sealed class EventCollectToast : Component
{
    [Authored] private Label m_Text = null!;
    [Authored] private CanvasImage m_Icon = null!;
    [Authored] private UIAudioSource m_AudioSource = null!;

    public void Initialise(EventBase liveEvent) => Initialise(liveEvent.RandomToastData, liveEvent.ToastIcon);

    public void Initialise(EventBase liveEvent, int index) => Initialise(liveEvent.GetToastData(index), liveEvent.ToastIcon);

    public void Initialise(EventToast.ToastData line, Sprite? icon) => Initialise(line.m_Text, line.m_Audio, icon);

    public void Initialise(InspectorLocalisation text, AudioClipBase? audio, Sprite? icon)
    {
        m_Icon.Sprite = icon;
        m_Text.Text = string.IsNullOrEmpty(text.Key) ? "" : text.LocalisedText;
        m_AudioSource.clip = audio;

        // Starts its animation over, and drops the sound of a line that it replaces.
        Cancel();
        SceneObject.SetActive(true);
        if (audio != null && SceneObject.ActiveInHierarchy)
        {
            StartRoutine(Sound());
        }
    }

    [Callable]
    public void Cancel() => SceneObject.SetActive(false);

    private IEnumerator<Wait> Sound()
    {
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        if (LocalData.VolumeAmbient > 0f)
        {
            m_AudioSource.Play();
        }
    }
}
