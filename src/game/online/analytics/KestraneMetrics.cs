/*
 * Forwards the game's events to MetricsManager under CAT_MISC and writes a line for each to
 * Arbiscope. OnStart builds the hub when there is none: SetUpHub starts MetricsManager, adds three
 * modules with their category lists and parameters, and attaches the hub to this component's
 * transform. The log methods do not check Initialized, which OnStart raises and which falls on a
 * world reset or when SessionEnd goes through LogEventWithParameters.
 */
namespace Zimbler.Online;

/// <summary>The one way in for the game's analytics events. The component sets the hub and its modules up.</summary>
public sealed class KestraneMetrics : Component
{
    public const string CAT_MISC = "Misc";
    public const string CAT_FLURRY = "Flurry";
    public const string CAT_APPSFLYER = "AppsFlyer";
    public const string CAT_FIREBASE = "Firebase";
    public const string CAT_ECONOMY = "Economy";
    public const string CAT_GAMEPLAY = "GamePlay";
    public const string CAT_ADVERT = "Adverts";

    /// <summary>The event that follows a new player through the first steps of the game.</summary>
    public const string FTUXEventName = "v2 Soft Launch";

    private static readonly string[] FLURRY_CATS = [CAT_FLURRY, CAT_ECONOMY, CAT_GAMEPLAY, CAT_ADVERT, CAT_MISC];
    /// <summary>
    /// Lacks CAT_MISC, the category that both log methods here use, so their events fall outside
    /// this module's list.
    /// </summary>
    private static readonly string[] APPSFLYER_CATS = [CAT_APPSFLYER];
    private static readonly string[] FIREBASE_CATS = [CAT_FIREBASE, CAT_ECONOMY, CAT_GAMEPLAY, CAT_ADVERT, CAT_MISC];

    static KestraneMetrics() => World.OnReset(() => Initialized = false);

    /// <summary>True from the start of a facade until the end of the session.</summary>
    public static bool Initialized { get; private set; }

    /// <summary>
    /// The timed flag alters the Arbiscope text and nothing else; no duration is measured here.
    /// </summary>
    public static void LogEvent(string eventName, bool timed = false)
    {
        MetricsManager.LogEvent(CAT_MISC, eventName);
        Arbiscope.Log($"[Metrics] {eventName} {(timed ? " Timed Begin..." : "")}", false);
    }

    public static void LogEventWithParameters(string eventName, Dictionary<string, string> parameters)
    {
        MetricsManager.LogEvent(CAT_MISC, eventName, parameters.ToDictionary(pair => pair.Key, object? (pair) => pair.Value));
        Arbiscope.Log($"[Metrics] {eventName} {string.Join(", ", parameters.Select(pair => $"{pair.Key}: {pair.Value}"))}", false);
        if (eventName == "SessionEnd")
        {
            Initialized = false;
        }
    }

    protected override void OnStart()
    {
        // A restart destroys the hub but not its modules, so each is asked after by itself.
        if (MetricsManager.Instance == null)
        {
            SetUpHub();
        }

        // Raised also when the hub was already there, because a reset or a SessionEnd may have
        // lowered it.
        Initialized = true;
    }

    private static string ABName() => GameConfigurationData.Instance.ABName;

    private static void AddOnce<T>(T module, string[] categories, Dictionary<string, object?>? parameters) where T : MetricsModule
    {
        // When a module of this type has outlived the hub, the new instance is discarded before
        // Init. A second Init would start another session on the sink, and AppsFlyer would report
        // SessionStart again.
        if (!MetricsManager.HasModule<T>())
        {
            // The filter is set and Init has run before the hub gets the module, so no event
            // reaches it through the hub half set up.
            module.SetCategoryFilter(categories);
            module.Init(parameters);
            MetricsManager.AddModule(module);
        }
    }

    private void SetUpHub()
    {
        BuildInfoData build = BuildTool.BuildInfo;
        MetricsManager.Init(MetricsManager.LoggingMode.Verbose);
        AddOnce(new FlurryAnalyticsModule(LocalAnalytics.SinkFor(CAT_FLURRY), ABName), FLURRY_CATS, new()
        {
            [FlurryAnalyticsModule.INIT_PARAM_KEY] = build.GetStringValue(GameInfoKeys.ServiceAndroidFlurryKey),
        });
        AddOnce(new AppsFlyerAnalyticsModule(LocalAnalytics.SinkFor(CAT_APPSFLYER)), APPSFLYER_CATS, new()
        {
            [AppsFlyerAnalyticsModule.INIT_PARAM_KEY] = build.GetStringValue(GameInfoKeys.ServiceAppsflyerDevKey),
            [AppsFlyerAnalyticsModule.OS_PARAM_KEY] = build.AppInfo.AndroidApplicationIdentifier,
        });
        AddOnce(new FirebaseAnalyticsModule(), FIREBASE_CATS, null);

        MetricsManager.Instance.Transform.SetParent(Transform, true);
        if (MetricsConnectionController.Instance != null)
        {
            // Comes last, once the hub and its modules are in place.
            MetricsConnectionController.Instance.PlayerConnectionOnBoot();
        }
    }
}
