namespace Zimbler.Presentation;

/// <summary>One entry of a <see cref="QzSoundCollection"/>.</summary>
public sealed class QzSound
{
    public string m_SoundName = "";
    public AudioPoolRandomClip m_Audio = new();

    public string Name => m_SoundName;

    public AudioPoolRandomClip Audio => m_Audio;
}
