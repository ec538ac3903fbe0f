namespace Zimbler.Presentation;

/// <summary>Names one sound of the <see cref="QzSoundManager"/>.</summary>
public sealed class QzSoundMarker
{
    public string m_Collection = "";
    public string m_Sound = "";

    public void SetSound(string collection, string sound) => (m_Collection, m_Sound) = (collection, sound);

    public AudioPoolRandomClip? GetClip()
    {
        QzSound? sound = QzSoundManager.Instance == null ? null : QzSoundManager.Instance.GetSound(m_Collection, m_Sound);
        if (sound == null)
        {
            Logger.Error("Unable to locate QzSoundManager.Instance or no sound found matching this markers data.");
        }

        return sound?.Audio;
    }

    /// <summary>Answers the source that plays, or the given one when nothing does.</summary>
    public AudioSource? Play(AudioSource? source = null)
    {
        QzSoundManager manager = QzSoundManager.Instance;
        return manager != null && manager.SoundsOn ? manager.Play(m_Collection, m_Sound, source) : source;
    }
}
