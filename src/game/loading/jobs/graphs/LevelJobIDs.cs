namespace Zimbler.Loading;

/// <summary>The jobs of the <see cref="LevelLoadingService"/>. The teleport display picks its text by them.</summary>
public static class LevelJobIDs
{
    public const int UnloadFrontendUI = 0;
    public const int UnloadPlanet = 1;
    public const int UnloadShip = 2;
    public const int LoadGameUI = 3;
    public const int LoadLevel = 4;
    public const int PrepareLevel = 5;
    public const int Cleanup = 6;
    public const int DownloadLevel = 7;
}
