namespace Zimbler.Level;

/// <summary>Pins its object's place, such as that of a shadow which stays on the ground.</summary>
public sealed class PlatformResetPosition : PlatformResetAxes
{
    public Vector3 m_Position;

    public override void DoReset()
    {
        Transform.LocalPosition = ByAxis(m_Position, Vector3.Zero);
        Transform.Position = ByAxis(Transform.Position, m_Position);
    }
}
