/*
 * Loads the ship scene and activates it without waiting for a signal, unlike the galaxy map's
 * graph, then has content prepared.
 */
namespace Zimbler.Loading;

/// <summary>Loads the ship when a level ends.</summary>
public sealed class ShipLoadingService : LoadingService
{
    public static ShipLoadingService Load() => Launch(
        new ShipLoadingService(),
        new LoadMultiScene([SceneNames.Ship], ShipLoadJobIDs.LoadShip, allowSceneActivation: true, LoadPriority.Low, LocalisationEnum.Loading),
        new PrepareContent(ShipLoadJobIDs.LoadShipUI, ShipLoadJobIDs.LoadShip));
}
