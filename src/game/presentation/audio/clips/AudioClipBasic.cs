/*
 * Packs its authored clip, volume, pitch and mixer group into a new Clip at each request, keeping
 * no state between requests.
 */
namespace Zimbler.Presentation;

/// <summary>A sound that is the same every time.</summary>
public sealed class AudioClipBasic : AudioClipBase
{
    [Authored]
    private AudioClip? m_Clip;

    [Authored, GteFloat(0), LteFloat(1)]
    private float m_Volume = 1f;

    [Authored, GteFloat(-3), LteFloat(3)]
    private float m_Pitch = 1f;

    [Authored]
    private AudioMixerGroup? m_Mixer;

    public override Clip clip => new(m_Clip, m_Volume, m_Pitch, m_Mixer);
}
