namespace Zimbler.Player;

/// <summary>Names the camera through which the level is seen, for whoever turns places into screen points. It keeps its depth unless the quality is low.</summary>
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

    protected override void OnStart()
    {
        FollowQuality();
        Settings.Instance.OnQualitySettingsChange += FollowQuality;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Settings.Instance.OnQualitySettingsChange -= FollowQuality;
    }

    private void FollowQuality() => m_DefaultCamera.KeepsDepth = !Settings.Instance.IsLowQuality;
}
