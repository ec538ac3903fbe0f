using IDs = Zimbler.Loading.SaveDataJobIDs;

namespace Zimbler.Loading;

/// <summary>Takes the game down and boots it again, after other save data has been taken over.</summary>
public sealed class SaveDataLoadingService : LoadingService
{
    public static SaveDataLoadingService NewDataLoad() => Launch(new SaveDataLoadingService(), RebootJobs());

    /// <summary>From the scenes of a running game back to the landing scene, beginning after the given jobs.</summary>
    internal static Job[] RebootJobs(params int[] after) =>
    [
        new UnloadScene(SceneNames.Interface, IDs.UnloadFrontendUI, after),
        new UnloadScene(SceneNames.Ship, IDs.UnloadShip, after),
        new UnloadScene(SceneNames.PlanetNavigation, IDs.UnloadPlanet, after),
        new UnloadScene(SceneNames.Alignment, IDs.UnloadAlignment, after),
        new UnloadScene(SceneNames.RaceTrack, IDs.UnloadRaceTrack, IDs.UnloadFrontendUI, IDs.UnloadPlanet, IDs.UnloadShip, IDs.UnloadAlignment),
        new ClearPersistentObjects(IDs.ClearPersistentObjects, IDs.UnloadRaceTrack),
        new CleanupMemory(IDs.Cleanup, IDs.ClearPersistentObjects),
        new LoadScene(SceneNames.Landing, IDs.LoadLanding, LoadPriority.Low, LocalisationEnum.Loading, LoadSceneMode.Single, IDs.Cleanup),
    ];
}
