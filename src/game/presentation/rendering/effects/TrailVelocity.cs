namespace Zimbler.Presentation;

/// <summary>Keeps a stream of particles at an object, and in a level lets it blow as fast as the hero runs.</summary>
public sealed class TrailVelocity : Component
{
    /// <summary>Whether it follows the object.</summary>
    [Authored] private bool m_Parient;
    [Authored] private bool m_UpdateVelocity;

    /// <summary>The particles' speed while the hero stands still.</summary>
    [Authored] private float m_Offset;
    [Authored] private Transform? m_ObjectTransform;
    [Authored] private ParticleSystem? m_ParticleSystem;

    protected override void OnCreate()
    {
        m_ParticleSystem = m_ParticleSystem != null ? m_ParticleSystem : GetComponent<ParticleSystem>();
        Transform.Rotation = Quaternion.Identity;
    }

    protected override void OnLateFrame()
    {
        switch (GameController.Instance == null ? GameController.State.MainMenu : GameController.Instance.state)
        {
            case GameController.State.MainMenu: Follow(turning: true, m_Offset); break;
            case GameController.State.Intro: Transform.Rotation = Quaternion.Identity; break;
            case GameController.State.LevelGameplay: Follow(turning: false, PlayerController.Instance.CurrentVelocity + m_Offset); break;
        }
    }

    private void Follow(bool turning, float speed)
    {
        if (m_Parient && m_ObjectTransform != null)
        {
            Transform.SetPositionAndRotation(m_ObjectTransform.Position, (turning ? m_ObjectTransform : Transform).Rotation);
        }

        if (m_UpdateVelocity && m_ParticleSystem != null)
        {
            m_ParticleSystem.Speed = new FloatRange(speed, speed);
        }
    }
}
