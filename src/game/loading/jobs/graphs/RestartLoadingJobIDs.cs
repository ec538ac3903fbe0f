namespace Zimbler.Loading;

/// <summary>The jobs of a restart without the empty scene. The restart graph itself uses <see cref="SaveDataJobIDs"/>.</summary>
public static class RestartLoadingJobIDs
{
    public const int UnloadFrontendUI = 0;
    public const int UnloadPlanet = 1;
    public const int UnloadShip = 2;
    public const int UnloadAlignment = 3;
    public const int UnloadRaceTrack = 4;
    public const int ClearPersistentObjects = 5;
    public const int Cleanup = 6;
    public const int LoadLanding = 7;
}
