namespace Zimbler.Online;

/// <summary>A trigger box that reports how far a player got in a level that was never finished before.</summary>
public sealed class MetricLevelTrigger : Component
{
    public const string kParameterName = "Step_";

    /// <summary>The name of the step.</summary>
    [Authored] private string m_MetricEvents = "";

    public void SendMetrics()
    {
        if (!string.IsNullOrEmpty(m_MetricEvents))
        {
            KestraneMetrics.LogEventWithParameters(KestraneMetrics.FTUXEventName, new() { [kParameterName] = m_MetricEvents });
            SceneObject.SetActive(false);
        }
    }

    /// <summary>Nothing is derived from the authored step, so there is nothing to bring up to date.</summary>
    public void DataChanged()
    {
    }

    [Callable]
    private void OnTriggerEntered()
    {
        if (GeneratedTrackManager.Instance != null
            && GeneratedTrackManager.Instance.CurrentLevelField is { PersistentData.LevelPlayed: false })
        {
            SendMetrics();
        }
    }
}
