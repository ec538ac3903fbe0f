namespace Zimbler.Level;

/// <summary>Drives its object straight on: at a velocity, or in step with the hero. No reset brings it back.</summary>
public sealed class PlatformMovmentVelocity : PlatformMovmentBase
{
    /// <summary>It goes the way it faces, and passes the place where it was put just as the hero gets level with that.</summary>
    public bool m_PlayerSync;

    /// <summary>In world space.</summary>
    public Vector3 m_PositionVelocity;

    /// <summary>In step with him: its speed in multiples of his.</summary>
    public float m_SpeedMultiplier = 1;

    /// <summary>Degrees a second about its own axes.</summary>
    public Vector3 m_RotationVelocity;

    private Vector3 m_ObjectStartPos;

    public bool PlayerSync => m_PlayerSync;

    protected override void SetUp()
    {
        m_ObjectStartPos = Transform.Position;
        if (m_PlayerSync)
        {
            KeepStep();
        }
    }

    protected override void OnFrame()
    {
        if (m_Init && m_PlayerSync)
        {
            KeepStep();
        }
        else if (IsFree)
        {
            Transform.Position += m_PositionVelocity * Time.deltaTime;
            Transform.Rotate(m_RotationVelocity * Time.deltaTime);
        }
    }

    private void KeepStep() => Transform.Position = m_ObjectStartPos - Transform.Forward * (m_SpeedMultiplier * (m_ObjectStartPos.Z - HeroZ));
}
