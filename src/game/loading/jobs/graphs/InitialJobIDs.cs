/*
 * Numbers the start-up jobs so that one job can name the others it depends on. The values are
 * identities and not an order of running.
 */
namespace Zimbler.Loading;

/// <summary>The jobs of the two graphs that derive from <see cref="BootLoadingService"/>. Not every one is in use.</summary>
public static class InitialJobIDs
{
    public const int LogBootCount = 0;
    public const int DownloadStaticData = 1;
    public const int LoadRacetrack = 2;
    public const int LoadShip = 3;
    public const int StartUI = 4;
    public const int LoadNavigation = 5;
    public const int UnloadLanding = 6;
    public const int DetectPerformance = 7;
    public const int LoadGameUI = 8;
    public const int SetupCalibration = 9;
    public const int FinalDelay = 10;
    public const int CheckForUpdate = 11;
    public const int ShowPlayWithAudio = 12;
    public const int Cleanup = 13;
    /// <summary>
    /// LoadInitialAssetBundles and InitializeAssetBundleManager hold 14 and 15 as JobID constants
    /// of their own. Keep both pairs equal, or a dependency written with these IDs misses its job.
    /// </summary>
    public const int LoadInitialAssetBundles = 14;
    public const int InitializeAssetBundleManager = 15;
    public const int LoadWorld1 = 16;
    public const int LoadWorld2 = 17;
    public const int LoadEventLevels = 18;
    public const int LoadGameConfiguration = 19;
    public const int PreallocateMemory = 99;
}
