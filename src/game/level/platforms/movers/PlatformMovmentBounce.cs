namespace Zimbler.Level;

/// <summary>Swings its object through its poses on repeating curves, by the clock or in step with the hero.</summary>
public sealed class PlatformMovmentBounce : PlatformMovmentPosed
{
    /// <summary>The curves' time is the hero's distance from it, in rows.</summary>
    public bool m_PlayerSync;

    /// <summary>In step with him: the curves' time when he arrives.</summary>
    public float m_CurveOffset;
    public bool m_Reverse;
    public float m_NormializedStart;

    /// <summary>Seconds for one unit of the curves' time.</summary>
    public float m_SpeedSeconds = 1;
    public bool m_Random;

    private float m_Time;
    private bool m_ObjectReverse;
    private float m_DistanceOffset;

    public bool PlayerSync => m_PlayerSync;

    public override void Init()
    {
        base.Init();
        m_Time = m_NormializedStart;
        Advance();
    }

    [Callable]
    public void Forward() => m_ObjectReverse = false;

    [Callable]
    public void Backward() => m_ObjectReverse = true;

    protected override void SetUp()
    {
        base.SetUp();
        m_ObjectReverse = m_Reverse ^ (m_Random && Chance.Range(0, 37) % 2 == 1);
        if (m_Random && !m_PlayerSync)
        {
            m_NormializedStart = Chance.Value;
        }

        // Wherever the hero is now, it must meet him in the same pose: he may have started at a checkpoint.
        m_DistanceOffset = Transform.Position.Z - RowData.Depth * m_CurveOffset;
    }

    protected override void OnFrame()
    {
        if (IsFree)
        {
            Advance();
        }
    }

    [Callable]
    private void OnContactBegun() => m_ObjectReverse = !m_ObjectReverse;

    private void Advance()
    {
        m_Time = m_PlayerSync && PlayerController.Instance != null
            ? (HeroZ - m_DistanceOffset) / RowData.Depth
            : m_Time + (m_ObjectReverse ? -Time.deltaTime : Time.deltaTime) / m_SpeedSeconds;
        PoseAt(m_Time);
    }
}
