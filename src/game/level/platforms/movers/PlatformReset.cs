namespace Zimbler.Level;

/// <summary>Puts a falling object back where it began, and lets it fall again.</summary>
public sealed class PlatformReset : Component
{
    private Vector3 m_ResetPosition;

    [Callable]
    public void ResetPlatform()
    {
        Transform.LocalPosition = m_ResetPosition;
        Transform.Rotation = Quaternion.Identity;
        GetComponent<Body>()?.Velocity = -Vector3.UnitY;
    }

    protected override void OnCreate() => m_ResetPosition = Transform.LocalPosition;
}
