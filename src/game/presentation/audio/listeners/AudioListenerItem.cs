namespace Zimbler.Presentation;

/// <summary>A place that the game may be heard from. The <see cref="AudioController"/> picks one.</summary>
public sealed class AudioListenerItem : Component
{
    /// <summary>Interface 0, level 10, ship 20, galaxy map 30: aboard, the level's camera is off but its object is not.</summary>
    [Authored] private int m_ImportanceValue;

    private AudioListener? m_AudioListener;

    public int ImportanceValue => m_ImportanceValue;

    public bool SceneObjectActiveInHierarchy => this != null && SceneObject.ActiveInHierarchy;

    public bool AudioListenerActiveAndEnabled => m_AudioListener != null && m_AudioListener.IsActiveAndEnabled;

    public void TurnOnAudioListener() => m_AudioListener?.Enabled = true;

    public void TurnOffAudioListener() => m_AudioListener?.Enabled = false;

    protected override void OnStart()
    {
        m_AudioListener = SceneObject.AddComponent<AudioListener>();

        // In a scene that is tried out by itself there is nobody to choose, and the listener stays on.
        if (AudioController.Instance != null)
        {
            TurnOffAudioListener();
            AudioController.Instance.AddItemToAudioListenerList(this);
        }
    }

    protected override void OnDestroy() => m_AudioListener?.Destroy();
}
