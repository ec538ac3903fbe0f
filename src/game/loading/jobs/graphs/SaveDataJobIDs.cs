namespace Zimbler.Loading;

/// <summary>The jobs of the graphs that start the game over.</summary>
public static class SaveDataJobIDs
{
    public const int LoadEmptyScene = 0;
    public const int UnloadFrontendUI = 1;
    public const int UnloadPlanet = 2;
    public const int UnloadShip = 3;
    public const int UnloadAlignment = 4;
    public const int UnloadRaceTrack = 5;
    public const int ClearPersistentObjects = 6;
    public const int Cleanup = 7;
    public const int LoadLanding = 8;
    public const int UnloadEmptyScene = 9;
}
