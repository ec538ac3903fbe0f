/*
 * Takes a phase when enabled and, in OnPickupUpdate, turns the root by the clock plus that phase.
 */
namespace Zimbler.Level;

/// <summary>A pickup whose model turns.</summary>
public abstract class SpinningPickup : LevelPickup
{
    [Authored] private Transform m_RotateRoot = null!;

    private float m_RotationOffset;

    public override void OnPickupUpdate()
    {
        base.OnPickupUpdate();
        m_RotateRoot.LocalRotation = PickupRotation.Spin(m_RotationOffset);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // At Z 50 this is 50 / 20 % 1 = 0.5, half a turn ahead.
        m_RotationOffset = PickupRotation.PhaseOf(Transform);
    }
}
