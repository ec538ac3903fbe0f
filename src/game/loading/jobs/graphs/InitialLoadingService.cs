/*
 * Builds the start-up graph that brings a returning player to the ship. Load adds the ship, its
 * HUD and the clean-up to the shared jobs from JobsUpToTheTrack, and the trailing IDs tie each job
 * to those it needs. When the graph completes, the screen fades in a cover, and ShowShip swaps the
 * loading screen for the ship behind it.
 */
using IDs = Zimbler.Loading.InitialJobIDs;

namespace Zimbler.Loading;

/// <summary>The start-up of a returning player. It ends aboard the ship.</summary>
public sealed class InitialLoadingService : BootLoadingService
{
    /// <summary>Logged when the loading screen is gone, for those who time or drive the game from outside.</summary>
    public const string FinishedMessage = "[InitialLoadingService] The boot is over.";

    private const float FadeSeconds = 0.25f;

    /// <summary>
    /// ShowShip is passed as the callback of the fade, not called beside it, so the loading screen
    /// is still there while the cover comes up.
    /// </summary>
    private InitialLoadingService(InitialLoadingScreen screen, SceneObject restartLoadingPopup)
        : base(screen, restartLoadingPopup) => OnComplete += () => UIManager.Instance.FadeIn(FadeSeconds, () => ShowShip(screen));

    public static InitialLoadingService Load(InitialLoadingScreen screen, SceneObject restartLoadingPopup, UpdatePopup updatePopup) => Launch(
        new InitialLoadingService(screen, restartLoadingPopup),
        [
            .. JobsUpToTheTrack(updatePopup),
            new LoadMultiScene(
                [SceneNames.Alignment, SceneNames.PlanetNavigation, SceneNames.Ship],
                IDs.LoadShip, allowSceneActivation: true, LoadPriority.Normal, LocalisationEnum.Loading, IDs.LoadRacetrack),
            new DelegateStep(StartShipHud, IDs.StartUI, IDs.LoadGameUI, IDs.LoadShip, IDs.LoadRacetrack),
            new Delay(FinalDelaySeconds, IDs.FinalDelay, IDs.StartUI),
            new PrepareContent(IDs.PreallocateMemory, IDs.StartUI) { Hurries = true },
            new CleanupMemory(IDs.Cleanup, IDs.LoadGameUI, IDs.LoadRacetrack, IDs.LoadShip),
            FunnelStep("1: Boot", EarlyAccess.Funnel.Boot, IDs.LogBootCount),
            FunnelStep("2: Connect", EarlyAccess.Funnel.Connect, IDs.LoadGameConfiguration),
            FunnelStep("3: Loading", EarlyAccess.Funnel.Loading, IDs.DownloadStaticData),
            FunnelStep("4: Load Complete", EarlyAccess.Funnel.LoadComplete, IDs.LoadGameUI),
        ]);

    /// <summary>
    /// Runs as the StartUI job. That job depends on LoadGameUI, LoadRacetrack and LoadShip, which
    /// completes only after all three of its scenes, because both Instance values are used here
    /// without a check.
    /// </summary>
    private static void StartShipHud()
    {
        UIManager.Instance.ClearStack();
        ShipHubController.Instance.StartShipHUD();
    }

    private static void ShowShip(InitialLoadingScreen screen)
    {
        screen.Root.Destroy();
        CameraController.Instance.MainCamera.Enabled = false;
        PlayerController.Instance.AnimationPrefix = PlayerController.eAnimationPrefix.FrontEnd;

        // The ship takes presses from the moment that it shows.
        UIManager.Instance.FadeOut(FadeSeconds, fadeScreenIsRaycastTarget: false, null);
        MusicBehaviour.QueueNothing();
        // The fade-out has only been started here and gets no callback, so the message can precede
        // its end by up to FadeSeconds.
        Logger.Info(FinishedMessage);
    }
}
