namespace Zimbler.Loading;

/// <summary>Takes the game from the landing scene to the ship: services, save files, data, scenes.</summary>
public sealed class Boot : Component
{
    private const int BootCountJob = 0;

    /// <summary>The save files look at this job to know that the static data is on its way.</summary>
    private const int StaticDataJob = 1;
    private const int TrackJob = 2;
    private const int ShipJob = 3;
    private const int ShipHudJob = 4;
    private const int InterfaceJob = 8;

    [Authored] private InitialLoadingScreen m_InitialLoadingScreen = null!;

    /// <summary>Tells the player that the game cannot go on, and lets him start it again or leave.</summary>
    public static void OfferRestart() => UIManager.Instance.Push<ConnectionPopup>()?.InitialSetup(
        LocalisationManager.Instance.GetLocalisation(LocalisationEnum.Level_Load_Failed), Restart, Application.Quit);

    protected override void OnStart() => StartRoutine(Run());

    private static void Restart() => Begin(RestartInitialLoadingService.Load());

    private static void Begin(LoadingService service)
    {
        Service.Provide(service);
        service.Start();
    }

    private static IEnumerator<Wait> CountBoot()
    {
        KestraneMetrics.LogEventWithParameters("SessionStart", new()
        {
            ["FirstLaunch"] = Settings.Instance.BootCount == 0 ? "true" : "false",
            ["Boot"] = "true",
        });
        Settings.Instance.BootCount += 1;
        Settings.Instance.OnBoot();
        yield break;
    }

    private static IEnumerator<Wait> RefreshStaticData()
    {
        bool done = false;
        StaticData.RefreshAll(null, () => done = true);
        yield return Wait.Until(() => done);
    }

    private IEnumerator<Wait> Run()
    {
        yield return Wait.For(OnlineStartUp.Run());

        GameController.LoadAllData();
        yield return Wait.Until(() => LocalData.Instance.IsValid && KestraneSaveFile.Instance.IsValid);
        AudioControllerNew.Instance.SetVolumesToSavedValues();

        // The rest runs as a graph on a host of its own, because the interface scene takes the place of this one.
        m_InitialLoadingScreen.Transform.Parent!.SceneObject.MakePersistent();
        var graph = new LoadingService();
        graph.AddJobs(
            new Step(BootCountJob, CountBoot),
            new LoadGameConfiguration(BootCountJob),
            new Step(StaticDataJob, RefreshStaticData, LoadGameConfiguration.JobID),
            new LoadInitialAssetBundles(StaticDataJob),
            new LoadScene("Game_UI", InterfaceJob, LoadPriority.Normal, LocalisationEnum.Loading, LoadSceneMode.Single, LoadInitialAssetBundles.JobID),
            new LoadScene("RaceTrack", TrackJob, LoadPriority.Normal, LocalisationEnum.Loading, LoadSceneMode.Additive, InterfaceJob),
            new LoadMultiScene(["Game_PlanetNavigation", "Game_Ship"], ShipJob, true, LoadPriority.Normal, LocalisationEnum.Loading, TrackJob),
            new Step(ShipHudJob, StartShipHud, ShipJob));
        graph.OnError += () => Logger.Error("RESET THE GAME");
        m_InitialLoadingScreen.LoadingService = graph;
        Begin(graph);
    }

    private IEnumerator<Wait> StartShipHud()
    {
        GameController.Instance.SetInitialLoadingScreen(m_InitialLoadingScreen);
        UIManager.Instance.ClearStack();
        ShipHubController.Instance.StartShipHUD();
        yield break;
    }

    private sealed class Step(int id, Func<IEnumerator<Wait>> work, params int[] dependencies) : Job(id, LocalisationEnum.Loading, dependencies)
    {
        public override float Weight => 1f;

        public override IEnumerator<Wait> Run()
        {
            yield return Wait.For(base.Run());
            yield return Wait.For(work());
            CompleteJob();
        }
    }
}
