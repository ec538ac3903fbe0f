namespace Zimbler.Loading;

/// <summary>Loads the galaxy map behind a level's summary, and holds it back until the level has been left.</summary>
public sealed class PlanetNavigationLoadingService : LoadingService
{
    public static PlanetNavigationLoadingService Load() => Launch(
        new PlanetNavigationLoadingService(),
        new LoadMultiScene(
            [SceneNames.PlanetNavigation], ShipLoadJobIDs.LoadShip, allowSceneActivation: false, LoadPriority.Low, LocalisationEnum.Loading));
}
