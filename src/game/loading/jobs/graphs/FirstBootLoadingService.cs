/*
 * Builds the start-up graph for a player's first run. Load joins the shared jobs from
 * JobsUpToTheTrack with its own and hands them to Launch with a new service. The trailing IDs name
 * the jobs that a job depends on, so the final delay counts from SetupCalibration wherever it
 * stands in the list.
 */
using IDs = Zimbler.Loading.InitialJobIDs;

namespace Zimbler.Loading;

/// <summary>The start-up of a player who has never finished a level. It leaves the hub out: he begins with a run.</summary>
public sealed class FirstBootLoadingService : BootLoadingService
{
    /// <summary>
    /// Load Complete is logged from OnComplete and not as a FunnelStep, so it follows the whole
    /// graph.
    /// </summary>
    private FirstBootLoadingService(InitialLoadingScreen screen, SceneObject restartLoadingPopup)
        : base(screen, restartLoadingPopup) =>
        OnComplete += () => KestraneMetrics.LogEventWithParameters(KestraneMetrics.FTUXEventName, FunnelEvent("Load Complete"));

    public static FirstBootLoadingService Load(InitialLoadingScreen screen, SceneObject restartLoadingPopup, UpdatePopup updatePopup) => Launch(
        new FirstBootLoadingService(screen, restartLoadingPopup),
        [
            .. JobsUpToTheTrack(updatePopup),
            SceneJob(SceneNames.Alignment, IDs.SetupCalibration, LoadSceneMode.Additive, IDs.LoadRacetrack),
            new Delay(FinalDelaySeconds, IDs.FinalDelay, IDs.SetupCalibration),
            new PrepareContent(IDs.PreallocateMemory, IDs.SetupCalibration) { Hurries = true },
            new CleanupMemory(IDs.Cleanup, IDs.LoadRacetrack, IDs.LoadGameUI),
            FunnelStep("Boot", EarlyAccess.Funnel.Boot, IDs.LogBootCount),
            FunnelStep("Connect", EarlyAccess.Funnel.Connect, IDs.LoadGameConfiguration),
            FunnelStep("Loading", EarlyAccess.Funnel.Loading, IDs.DownloadStaticData),
        ]);
}
