/*
 * Routes analytics calls from static methods to a static list of modules. Init has to come first:
 * it creates the component whose Instance the other entry points check, and without it they log an
 * error and do nothing. Events and property updates then reach the modules whose filter holds the
 * category, while identity and pause changes go to all of them. The component itself is there to
 * mark readiness and to receive the pause notification.
 */
namespace Zimbler.Online;

/// <summary>Hands every analytics event to the modules that take its category. The modules outlive the component.</summary>
public sealed class MetricsManager : SceneSingleton<MetricsManager>
{
    private const string NotReady = "Must call Init for MetricsManager before you can ";

    private static readonly List<MetricsModule> s_Modules = [];

    static MetricsManager() => World.OnReset(() =>
    {
        // Static state would otherwise carry over a world reset, and modules of the earlier world
        // would go on receiving events.
        s_Modules.Clear();
        LogMode = LoggingMode.Verbose;
    });

    public enum LoggingMode
    {
        Verbose,
        ErrorsOnly,
        Silent,
    }

    public static LoggingMode LogMode { get; set; }

    public static void Init(LoggingMode mode)
    {
        // A second call changes nothing, not even the log mode.
        if (Instance != null)
        {
            LogError("Already initialized an instance of MetricsManager, will not create another.");
            return;
        }

        new SceneObject("MetricsManager").AddComponent<MetricsManager>();
        LogMode = mode;
    }

    public static bool HasModule<T>() where T : MetricsModule => s_Modules.Exists(module => module is T);

    public static void AddModule(MetricsModule module)
    {
        if (!IsReadyTo("add modules."))
        {
            return;
        }

        // A module listed twice would send each of its events twice.
        if (s_Modules.Contains(module))
        {
            Log($"Module already added to the MetricsManager: {module.GetType().Name}");
            return;
        }

        s_Modules.Add(module);
        Log($"Registered module with MetricsManager: {module.GetType().Name}");
    }

    public static void LogEvent(string category, string eventName, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        if (IsReadyTo("log event: " + eventName))
        {
            // A category that no module takes is dropped without a log line.
            ModulesFor(category).ForEach(module => module.LogEvent(eventName, parameters));
        }
    }

    public static void UpdateProperties(string category, IReadOnlyDictionary<string, object?> parameters)
    {
        if (IsReadyTo("log events"))
        {
            ModulesFor(category).ForEach(module => module.UpdateProperties(parameters));
        }
    }

    public static void Identify(string id)
    {
        if (IsReadyTo("log events"))
        {
            // Identity has no category, so modules without a filter get it as well.
            s_Modules.ForEach(module => module.Identify(id));
        }
    }

    public static void OnDispose() => s_Modules.ForEach(module => module.Dispose());

    public static void Log(string message)
    {
        if (LogMode == LoggingMode.Verbose)
        {
            Logger.Info("[Metrics] " + message);
        }
    }

    public static void LogError(string message)
    {
        if (LogMode != LoggingMode.Silent)
        {
            Logger.Error("[Metrics] " + message);
        }
    }

    protected override void OnPauseChanged(bool paused) => s_Modules.ForEach(module => module.ApplicationPaused(paused));

    /// <summary>
    /// FindAll returns a new list, so a module that registers another one while handling an event
    /// does not disturb the loop over the result.
    /// </summary>
    private static List<MetricsModule> ModulesFor(string category) => s_Modules.FindAll(module => module.CanLogEventCategory(category));

    /// <summary>
    /// The action finishes the sentence in NotReady, as in "before you can add modules."
    /// </summary>
    private static bool IsReadyTo(string action)
    {
        if (Instance == null)
        {
            LogError(NotReady + action);
        }

        return Instance != null;
    }
}
