namespace Zimbler.Level;

/// <summary>Switches objects and components off by time of day, quality or device, and on where none of that applies.</summary>
public sealed class RemovalRule : Component
{
    public SceneObject?[] m_RemovalItems = [];
    public Component?[] m_RemovalComponents = [];
    public bool m_FilterByTime;

    /// <summary>When they are gone.</summary>
    public TIME_SETTING m_RemovalTime;

    public bool m_FilterByPerformance;

    /// <summary>They are gone at this quality level and below.</summary>
    public int m_BelowPerformanceIndex;

    public bool m_FilterByPlatform;
    public string[] m_RemovalPlatforms = [];

    public enum TIME_SETTING
    {
        Day,
        Night,
    }

    public bool IsTimeFiltered => m_FilterByTime;

    public bool IsPerformanceFiltered => m_FilterByPerformance;

    public bool IsPlatformFiltered => m_FilterByPlatform;

    public void CheckRemoval()
    {
        bool remove = (m_FilterByTime && GeneratedTrackManager.Instance != null && LevelHelpers.IsDay == (m_RemovalTime == TIME_SETTING.Day))
            || (m_FilterByPerformance && m_BelowPerformanceIndex >= Quality.Level)
            || (m_FilterByPlatform && m_RemovalPlatforms.Contains(Device.Platform));
        foreach (SceneObject? item in m_RemovalItems)
        {
            item?.SetActive(!remove);
        }

        foreach (Component? component in m_RemovalComponents)
        {
            if (component != null)
            {
                component.Enabled = !remove;
            }
        }
    }

    public void Editor_ForcedReload() => CheckRemoval();

    protected override void OnEnable() => CheckRemoval();
}
