namespace Zimbler.Online;

/// <summary>The game's side of one analytics service. Without a filter it takes no events.</summary>
public abstract class MetricsModule
{
    /// <summary>The services refuse events with more parameters than this.</summary>
    protected const int MaxParameters = 10;

    private IReadOnlyList<string>? m_FilterList;

    public void SetCategoryFilter(IReadOnlyList<string> categories) => m_FilterList = categories;

    public bool CanLogEventCategory(string category) => m_FilterList != null && m_FilterList.Contains(category);

    public abstract void Init(IReadOnlyDictionary<string, object?>? parameters);

    public virtual void Identify(string id) { }

    public virtual void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters) { }

    public virtual void ApplicationPaused(bool paused) { }

    public virtual void Dispose() { }

    public virtual void UpdateProperties(IReadOnlyDictionary<string, object?> parameters) { }

    /// <summary>The parameters that have a value, as texts.</summary>
    protected static Dictionary<string, string> AsTexts(IReadOnlyDictionary<string, object?>? parameters) =>
        parameters?.Where(pair => pair.Value != null).ToDictionary(pair => pair.Key, pair => $"{pair.Value}") ?? [];
}
