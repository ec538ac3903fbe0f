namespace Zimbler.Player;

/// <summary>Widens the view for a moment whenever it is switched on.</summary>
public sealed class FOVPulse : Component
{
    public float m_FOVAngleChange = 20f;
    public float m_TimeIn = 0.7f;
    public float m_TimeOut = 0.7f;

    protected override void OnEnable()
    {
        if (CameraController.Instance != null)
        {
            CameraController.Instance.DoCameraFOVPulse(m_FOVAngleChange, m_TimeIn, m_TimeOut);
        }
    }
}
