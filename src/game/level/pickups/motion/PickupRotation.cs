namespace Zimbler.Level;

/// <summary>Half a turn a second. A line of pickups turns as a wave, because each is ahead by how far along the track it lies.</summary>
public sealed class PickupRotation : Component
{
    private float m_RotationOffset;

    /// <summary>In turns.</summary>
    public static float PhaseOf(Transform pickup) => pickup.Position.Z / 20f % 1f;

    public static Quaternion Spin(float phase) => Rotations.Euler(0f, (float)((Time.PreciseNow * 0.5 + phase) % 1 * 360), 0f);

    protected override void OnEnable() => m_RotationOffset = PhaseOf(Transform);

    protected override void OnFrame() => Transform.LocalRotation = Spin(m_RotationOffset);
}
