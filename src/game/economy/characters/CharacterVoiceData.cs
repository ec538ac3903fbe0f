namespace Zimbler.Economy;

/// <summary>The syllables that a character babbles, and the lilt of the voice.</summary>
public sealed class CharacterVoiceData : Asset
{
    [Authored] private AudioClip[] m_VoiceClips = [];

    /// <summary>Over seconds. It is added to the emotion's pitch, so it lies around 0.</summary>
    [Authored] private Curve m_VoiceCurve = new();

    public AudioClip[] GetVoiceClips => m_VoiceClips;

    public Curve GetVoiceCurve => m_VoiceCurve;
}
