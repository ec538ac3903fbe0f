/*
 * Opens a session on its sink when both init keys are present, and forwards events with their
 * values as texts. Init calls LogEvent directly for SessionStart, so that event does not pass
 * through the hub. An event with more than MaxParameters entries is logged and dropped whole, not
 * cut down.
 */
namespace Zimbler.Online;

/// <summary>Reports that a session began, and the events of its own category.</summary>
public sealed class AppsFlyerAnalyticsModule(IAnalyticsSink sink) : MetricsModule
{
    public const string INIT_PARAM_KEY = "AppsFlyerDevKey";
    public const string OS_PARAM_KEY = "AppsFlyer_OS_ID";

    public override void Init(IReadOnlyDictionary<string, object?>? parameters)
    {
        if (parameters == null || !parameters.ContainsKey(OS_PARAM_KEY) || !parameters.TryGetValue(INIT_PARAM_KEY, out object? key))
        {
            MetricsManager.Log("[AppsFlyerAnalyticsModule] Unable to initialize Apps Flyer Analytics, "
                + $"must supply an init parameter with the key '{INIT_PARAM_KEY}'");
            return;
        }

        MetricsManager.Log("[AppsFlyerAnalyticsModule] Initializing Apps Flyer Analytics.");
        sink.StartSession($"{key}");
        // Null parameters pass the count test, since a comparison with null is false, and the sink
        // gets the single pair SessionStart = "true".
        LogEvent("SessionStart", null);
    }

    public override void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (parameters?.Count > MaxParameters)
        {
            MetricsManager.Log($"[AppsFlyerAnalyticsModule] The maximum of {MaxParameters} parameters was exceeded by "
                + $"{eventName}, which has {parameters.Count}.");
            return;
        }

        // This service takes no event without a parameter.
        sink.LogEvent(eventName, parameters?.Count > 0 ? AsTexts(parameters) : new() { [eventName] = "true" });
    }
}
