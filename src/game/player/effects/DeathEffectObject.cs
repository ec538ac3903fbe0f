namespace Zimbler.Player;

/// <summary>What is seen and heard at a death. Its object is made once for each theme and then only shown and hidden.</summary>
public sealed class DeathEffectObject
{
    public SceneObject? m_EffectTemplate;

    /// <summary>The effect stays where it happened instead of following the hero.</summary>
    public bool m_WorldEffect;

    public AudioPoolClip m_Audio = new();

    private SceneObject? m_EffectObject;
    private AudioSource? m_AudioSource;

    public void InitEffectObject()
    {
        PlayerController? hero = PlayerController.Instance;
        Transform? parent = hero == null ? null : m_WorldEffect ? hero.CollisionTransform : hero.DeathEffectsRoot;
        m_EffectObject = parent == null ? null : LevelHelpers.CopyBelow(m_EffectTemplate, parent);
        Show(false);
    }

    public void ActivateEffect()
    {
        Show(true);
        m_AudioSource = m_Audio.PlayClip();
    }

    public void DeactivateEffect()
    {
        Show(false);

        // The source is pooled: by now it may be playing something else.
        if (m_AudioSource != null && m_AudioSource.Clip == m_Audio.m_Clip)
        {
            m_AudioSource.Stop();
        }
    }

    private void Show(bool shown)
    {
        if (m_EffectObject != null)
        {
            m_EffectObject.SetActive(shown);
        }
    }
}
