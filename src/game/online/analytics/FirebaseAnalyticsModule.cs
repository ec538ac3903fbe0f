namespace Zimbler.Online;

/// <summary>Only starts its service; it passes no event on.</summary>
/// <param name="checkDependencies">Asks whether the service can run here. Without one, it can.</param>
public sealed class FirebaseAnalyticsModule(Action<Action<FirebaseAnalyticsModule.DependencyStatus>>? checkDependencies = null)
    : MetricsModule
{
    public enum DependencyStatus
    {
        Available,
        Unavailable,
    }

    public override void Init(IReadOnlyDictionary<string, object?>? parameters)
    {
        // The answer may come on another thread.
        var check = checkDependencies ?? (answer => answer(DependencyStatus.Available));
        check(status => World.Post(() => Report(status)));
    }

    private static void Report(DependencyStatus status)
    {
        if (status == DependencyStatus.Available)
        {
            Logger.Info("[FirebaseAnalyticsModule]: Initialized Firebase");
        }
        else
        {
            Logger.Error($"Could not resolve all Firebase dependencies: {status}");
        }
    }
}
