using IDs = Zimbler.Loading.SaveDataJobIDs;

namespace Zimbler.Loading;

/// <summary>Takes the game down from whatever state it is in and boots it again.</summary>
public sealed class RestartInitialLoadingService : LoadingService
{
    /// <summary>Restarts behind the given loading screen, or behind a new one, which stays until the landing scene has brought its own.</summary>
    public static RestartInitialLoadingService Restart(InitialLoadingScreen? screen = null)
    {
        if (screen == null)
        {
            screen = InitialLoadingScreen.Create();
        }

        RestartInitialLoadingService service = Load();
        screen.LoadingService = service;
        screen.Root.MakePersistent();

        // What is hidden is spared when the persistent objects are cleared.
        screen.Root.HideFlags = 1;
        service.OnComplete += screen.Root.Destroy;

        // The boot's waits would never end in a paused game.
        Time.Scale = 1f;
        return Launch(service);
    }

    /// <summary>The caller hands the graph to the loading screen, provides it and starts it.</summary>
    public static RestartInitialLoadingService Load()
    {
        var service = new RestartInitialLoadingService();
        service.AddJob(new LoadScene(SceneNames.Empty, IDs.LoadEmptyScene, LoadPriority.Low, LocalisationEnum.Loading, LoadSceneMode.Single));
        service.AddJobs(SaveDataLoadingService.RebootJobs(after: IDs.LoadEmptyScene));
        service.AddJob(new UnloadScene(SceneNames.Empty, IDs.UnloadEmptyScene, IDs.LoadLanding));
        return service;
    }
}
