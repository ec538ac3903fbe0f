namespace Zimbler.Online;

/// <summary>A trigger box that reports how often the player tapped while the hero was inside it.</summary>
public sealed class MetricLevelShooting : Component
{
    /// <summary>The name under which the count is sent.</summary>
    [Authored] private string m_MetricEvents = "";

    private bool m_BulletCountActive;
    private int m_BulletCounter;

    public void SendMetrics()
    {
        if (!string.IsNullOrEmpty(m_MetricEvents))
        {
            KestraneMetrics.LogEventWithParameters(KestraneMetrics.FTUXEventName, new() { [m_MetricEvents] = $"{m_BulletCounter}" });
            SceneObject.SetActive(false);
        }
    }

    public void OnClick(ITouch touch)
    {
        if (m_BulletCountActive && GameController.Instance != null && GameController.Instance.state == GameController.State.LevelGameplay)
        {
            m_BulletCounter++;
        }
    }

    protected override void OnDisable() => StopCounting();

    [Callable]
    private void OnTriggerEntered()
    {
        // After a death inside the box the hero enters it again without having left.
        StopCounting();
        (m_BulletCountActive, m_BulletCounter) = (true, 0);
        InputManager.OnClick += OnClick;
    }

    [Callable]
    private void OnTriggerLeft()
    {
        StopCounting();
        SendMetrics();
        SceneObject.SetActive(false);
    }

    private void StopCounting()
    {
        m_BulletCountActive = false;
        InputManager.OnClick -= OnClick;
    }
}
