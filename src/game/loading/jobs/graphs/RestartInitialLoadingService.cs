using IDs = Zimbler.Loading.SaveDataJobIDs;

namespace Zimbler.Loading;

/// <summary>Takes the game down from whatever state it is in and boots it again.</summary>
public sealed class RestartInitialLoadingService : LoadingService
{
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
