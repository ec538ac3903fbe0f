namespace Zimbler.Presentation;

/// <summary>Sounds while its object is on. On a source of its own it fades with slow motion, and soon after the hero has passed.</summary>
public sealed class PlayPoolSFX : Component
{
    private const float DistanceOncePassed = 12;

    [Authored] private AudioPoolRandomClip? m_Audio;
    [Authored] private AudioSource? m_AudioSource;
    [Authored] private float m_MaxDistance = 50;

    private float m_Volume;

    [Callable]
    public void Play()
    {
        if (m_Audio == null)
        {
            return;
        }

        m_Audio.Stop();
        m_Audio.PlayClip(m_AudioSource);
        if (m_AudioSource != null)
        {
            m_AudioSource.Distance = m_MaxDistance;

            // A delayed clip has not given the source its volume yet.
            m_Volume = m_Audio.LastChosen?.m_Volume ?? 0;
        }
    }

    protected override void OnEnable() => Play();

    protected override void OnDisable() => m_Audio?.Stop();

    protected override void OnFrame()
    {
        if (m_AudioSource == null)
        {
            return;
        }

        m_AudioSource.Volume = m_Volume * Time.Scale;
        PlayerController hero = PlayerController.Instance;
        if (hero != null && Transform.Position.Z < hero.ModelPosition.Position.Z && m_AudioSource.Distance >= m_MaxDistance)
        {
            m_AudioSource.Distance = DistanceOncePassed;
        }
    }
}
