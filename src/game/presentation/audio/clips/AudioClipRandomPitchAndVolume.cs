namespace Zimbler.Presentation;

/// <summary>A sound that is a little different each time, so that it does not tire the ear.</summary>
public sealed class AudioClipRandomPitchAndVolume : AudioClipBase
{
    [Authored] private AudioClip? m_Clip;
    [Authored, GteFloat(0), LteFloat(1)] private float m_MinVolume = 1;
    [Authored, GteFloat(0), LteFloat(1)] private float m_MaxVolume = 1;
    [Authored, GteFloat(-3), LteFloat(3)] private float m_MinPitch = 1;
    [Authored, GteFloat(-3), LteFloat(3)] private float m_MaxPitch = 1;
    [Authored] private AudioMixerGroup? m_Mixer;

    public override Clip clip => new(m_Clip, Chance.Range(m_MinVolume, m_MaxVolume), Chance.Range(m_MinPitch, m_MaxPitch), m_Mixer);
}
