namespace Zimbler.Hub;

/// <summary>Turns a shy figure aside while the ship's camera looks straight at it from close by, except for as long as it has the word.</summary>
public sealed class TurnsFromTheCamera : Component
{
    /// <summary>How far off, along each axis, the camera still counts as a stare.</summary>
    [Authored] private Vector3 m_Stare = new(2f, 5f, 20f);
    [Authored] private float m_Angle = 50f;
    [Authored] private float m_DegreesPerSecond = 110f;

    private float m_Yaw;

    protected override void OnFrame()
    {
        if (ShipHubController.Instance == null)
        {
            return;
        }

        Vector3 away = Vector3.Abs(ShipHubController.Instance.ShipCamera.Transform.Position - Transform.Position);
        float side = Transform.Parent!.Forward.X < 0f ? 1f : -1f;
        bool isShy = Vector3.LessThanAll(away, m_Stare) && UIManager.Instance.TopPanel is not NarrativePopup;
        m_Yaw = Maths.MoveTowards(m_Yaw, isShy ? side * m_Angle : 0f, m_DegreesPerSecond * Time.DeltaTime);
        Transform.LocalRotation = Rotations.Euler(0f, m_Yaw, 0f);
    }
}
