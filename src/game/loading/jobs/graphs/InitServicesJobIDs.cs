namespace Zimbler.Loading;

/// <summary>The jobs of the <see cref="InitServicesLoadingService"/>.</summary>
public static class InitServicesJobIDs
{
    public const int ActivateAppFacebook = 0;
    public const int ConnectGameSparks = 1;
    public const int SyncAccountWithFacebook = 2;
}
