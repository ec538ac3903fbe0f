namespace Zimbler.Presentation;

/// <summary>Keeps exactly one listener on: that of the most important item whose object is active.</summary>
public sealed class AudioController : SceneSingleton<AudioController>
{
    private const string NoItem = "[Audio Controller] AudioListenerItem provided is null.";

    private readonly List<AudioListenerItem> m_AudioListeners = [];

    // Compared with "is null" throughout: a destroyed item is still the current one until it has been turned off.
    private AudioListenerItem? m_CurrentAudioListener;

    public void AddItemToAudioListenerList(AudioListenerItem item) => m_AudioListeners.Add(item);

    /// <summary>The item takes over only from a less important one.</summary>
    public void TurnOnAudioListener(AudioListenerItem? item)
    {
        if (item == null)
        {
            Logger.Error(NoItem);
        }
        else if (m_CurrentAudioListener is null || item.ImportanceValue > m_CurrentAudioListener.ImportanceValue)
        {
            foreach (AudioListenerItem other in m_AudioListeners)
            {
                other.TurnOffAudioListener();
            }

            m_CurrentAudioListener = item;
            item.TurnOnAudioListener();
        }
    }

    /// <summary>If the item is the one that listens, the next less important one takes over.</summary>
    public void TurnOffAudioListener(AudioListenerItem? item)
    {
        if (item is null)
        {
            Logger.Error(NoItem);
            return;
        }

        if (item != m_CurrentAudioListener)
        {
            return;
        }

        AudioListenerItem? next = null;
        foreach (AudioListenerItem other in m_AudioListeners)
        {
            if (other.SceneObjectActiveInHierarchy && other.ImportanceValue < item.ImportanceValue
                && (next is null || other.ImportanceValue > next.ImportanceValue))
            {
                next = other;
            }
        }

        item.TurnOffAudioListener();
        m_CurrentAudioListener = null;
        if (next is not null)
        {
            TurnOnAudioListener(next);
        }
    }

    protected override void OnFrame()
    {
        if (m_CurrentAudioListener is { SceneObjectActiveInHierarchy: false })
        {
            TurnOffAudioListener(m_CurrentAudioListener);
        }

        m_AudioListeners.RemoveAll(static item => item == null);
        for (int i = m_AudioListeners.Count - 1; i >= 0; i--)
        {
            if (m_AudioListeners[i] is { SceneObjectActiveInHierarchy: true, ImportanceValue: >= 0 } item)
            {
                TurnOnAudioListener(item);
            }
        }
    }
}
