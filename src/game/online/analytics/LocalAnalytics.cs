namespace Zimbler.Online;

/// <summary>
/// Analytics that never leave the machine: the latest events in memory, and all of this run's in a file that the player can
/// read, or switch off with the setting "analytics.locallog".
/// </summary>
public static class LocalAnalytics
{
    public const string FileName = "analytics.log";

    private const int KeptEvents = 500;

    private static readonly List<AnalyticsEvent> s_Events = [];
    private static bool? s_WritesFile;

    static LocalAnalytics() => World.OnReset(() =>
    {
        s_Events.Clear();
        s_WritesFile = null;
    });

    public static IReadOnlyList<AnalyticsEvent> Events => s_Events;

    public static IAnalyticsSink SinkFor(string service) => new Sink(service);

    private static void Record(AnalyticsEvent entry)
    {
        if (s_Events.Count == KeptEvents)
        {
            s_Events.RemoveAt(0);
        }

        s_Events.Add(entry);
        s_WritesFile ??= BuildTool.BuildInfo.GetBoolValue(GameInfoKeys.AnalyticsLocalLog) && BeginFile();

        // One failed write is enough: the disk is not asked, nor the error logged, for every later event.
        s_WritesFile = s_WritesFile.Value && DataFolder.Append(FileName, $"{Time.UtcNow:u} {entry}\n");
    }

    // Only the run before is kept, so the files cannot grow for ever.
    private static bool BeginFile() => !DataFolder.Exists(FileName) || DataFolder.Move(FileName, "analytics.previous.log");

    private sealed class Sink(string service) : IAnalyticsSink
    {
        private IReadOnlyDictionary<string, string> m_Session = new Dictionary<string, string>();
        private string? m_UserId;

        public void StartSession(string key)
        {
        }

        public void SetSessionProperties(IReadOnlyDictionary<string, string> properties) => m_Session = properties;

        public void SetUserId(string userId) => m_UserId = userId;

        public void LogEvent(string name, IReadOnlyDictionary<string, string> parameters) =>
            Record(new AnalyticsEvent(service, name, parameters, m_Session, m_UserId));
    }
}
