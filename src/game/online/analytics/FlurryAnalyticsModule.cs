namespace Zimbler.Online;

/// <summary>Sends the game's events, each with the player's A/B group and id.</summary>
/// <param name="abName">Tells the name of the A/B group that the player is in at the moment.</param>
public sealed class FlurryAnalyticsModule(IAnalyticsSink sink, Func<string> abName) : MetricsModule
{
    public const string INIT_PARAM_KEY = "FlurryKey";

    private string? m_LoggedSession;

    public override void Init(IReadOnlyDictionary<string, object?>? parameters)
    {
        if (parameters != null && parameters.TryGetValue(INIT_PARAM_KEY, out object? key))
        {
            sink.StartSession($"{key}");
            return;
        }

        MetricsManager.Log("[FlurryAnalyticsModule] Unable to initialize Flurry Analytics, "
            + $"must supply an init parameter with the key '{INIT_PARAM_KEY}'");
    }

    public override void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters)
    {
        UpdateSession();
        if (parameters?.Count > MaxParameters)
        {
            MetricsManager.Log($"[FlurryAnalyticsModule] Max parameters for flurry ({MaxParameters}) exceeded for event:"
                + $"{eventName} Parameter count:{parameters.Count}");
            return;
        }

        sink.LogEvent(eventName, AsTexts(parameters));
    }

    private void UpdateSession()
    {
        string group = abName();
        IBackend backend = Backend.Client;
        sink.SetSessionProperties(new Dictionary<string, string> { ["ABName"] = group });
        if (backend.Authenticated)
        {
            sink.SetUserId(backend.UserId);
        }

        // Only when it changes, and without the id itself: logs get passed around.
        string user = backend.Authenticated ? "Authenticated" : "Not authenticated";
        string session = $"Session properties - ABName: {group} and Set UserID: {user}";
        if (session != m_LoggedSession)
        {
            Logger.Info(m_LoggedSession = session);
        }
    }
}
