namespace Zimbler.Level;

/// <summary>Pins its object's angles, such as those of a platform which stays level on a turning wheel.</summary>
public sealed class PlatformResetRotation : PlatformResetAxes
{
    public Vector3 m_Rotation;

    public override void DoReset()
    {
        Transform.LocalEulerAngles = ByAxis(m_Rotation, Vector3.Zero);
        Transform.EulerAngles = ByAxis(Transform.EulerAngles, m_Rotation);
    }
}
