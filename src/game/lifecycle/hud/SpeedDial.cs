namespace Zimbler.Lifecycle;

/// <summary>The speed meter as a ring that closes at the highest level allowed.</summary>
public sealed class SpeedDial : Component
{
    private const float TurnsPerSecond = 1f;

    [Authored] private CanvasImage m_Ring = null!;

    private int m_Level;

    // Level 0 is a speed too, and has its share of the ring.
    private float Target => (m_Level + 1f) / (PlayerController.Instance.ScoreManager.MaxSpeedMeter + 1f);

    public void SetSpeed(int level) => m_Level = level;

    protected override void OnEnable() => m_Ring.Fill = 0f;

    protected override void OnFrame() => m_Ring.Fill = Maths.MoveTowards(m_Ring.Fill, Target, TurnsPerSecond * Time.DeltaTime);
}
