namespace Zimbler.Player;

/// <summary>Names the camera through which the level is seen, for whoever turns places into screen points.</summary>
public sealed class MainCamera : SceneSingleton<MainCamera>
{
    [Authored] private Camera m_DefaultCamera = null!;
    [Authored] private Camera? m_TargetCamera;

    public Camera DefaultCamera => m_DefaultCamera;

    public Camera? TargetCamera => m_TargetCamera;

    public float FarClip
    {
        set
        {
            if (m_DefaultCamera != null)
            {
                m_DefaultCamera.Far = value;
            }
        }
    }
}
