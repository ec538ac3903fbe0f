namespace Zimbler.Presentation;

/// <summary>A sound that climbs while it is repeated quickly. All who share the asset climb the same scale.</summary>
public sealed class AudioClipPitchShift : AudioClipBase
{
    private const float LongAgo = -3600;

    [Authored] private AudioClip? m_Clip;
    [Authored, GteFloat(0), LteFloat(1)] private float m_Volume = 1;
    [Authored, GteFloat(-3), LteFloat(3)] private float m_BasePitch = 1;
    [Authored] private float m_PitchShift = 0.05f;
    [Authored, GteFloat(0), LteFloat(6)] private float m_PitchShiftRange = 1;

    /// <summary>After so many scaled seconds of silence it starts from the base pitch again.</summary>
    [Authored, GtFloat(0)] private float m_Timeout = 1;
    [Authored] private AudioMixerGroup? m_Mixer;

    private float m_PitchOffset;
    private float m_LastPlayTime = LongAgo;

    public override Clip clip
    {
        get
        {
            float range = MathF.Abs(m_PitchShiftRange);
            m_PitchOffset = Time.Now - m_LastPlayTime > m_Timeout ? 0 : Maths.Clamp(m_PitchOffset + m_PitchShift, -range, range);
            m_LastPlayTime = Time.Now;
            return new Clip(m_Clip, m_Volume, m_BasePitch + m_PitchOffset, m_Mixer);
        }
    }

    protected override void OnLoaded() => (m_PitchOffset, m_LastPlayTime) = (0, LongAgo);
}
