namespace Zimbler.Loading;

/// <summary>The small spinner with a percentage that shows while levels arrive in the background.</summary>
public sealed class DownloadRuntimeScreen : SceneSingleton<DownloadRuntimeScreen>
{
    [Authored] private float m_rotateSpeed = 200f;
    [Authored] private SceneObject m_downloading = null!;
    [Authored] private Transform m_spinner = null!;
    [Authored] private Label m_PercentText = null!;

    private int m_Percent = -1;

    public DownloadingService? LoadingService { get; set; }

    public void SetPercentText(int percent)
    {
        if (percent != m_Percent)
        {
            m_Percent = percent;
            m_PercentText.Text = $"{percent}%";
        }
    }

    protected override void OnFrame()
    {
        m_downloading.SetActive(LoadingService is { IsComplete: false });
        if (m_downloading.ActiveSelf)
        {
            // A download goes on while the game is paused.
            m_spinner.Rotate(Vector3.UnitZ * -m_rotateSpeed * Time.UnscaledDeltaTime);
            SetPercentText((int)(LoadingService!.Completion * 100f));
        }
    }
}
