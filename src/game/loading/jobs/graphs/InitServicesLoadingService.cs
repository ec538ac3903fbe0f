using IDs = Zimbler.Loading.InitServicesJobIDs;

namespace Zimbler.Loading;

/// <summary>Signs the player in before his save files are read. It completes whatever the backend does, and also without one.</summary>
public sealed class InitServicesLoadingService : LoadingService
{
    /// <param name="backendTimeout">The seconds that the backend gets to become available.</param>
    public static InitServicesLoadingService Load(float backendTimeout) => Launch(
        new InitServicesLoadingService(),
        new ConnectGameSparks(backendTimeout),
        new ActivateAppFacebook(IDs.ConnectGameSparks),
        new SyncAccountWithFacebook(IDs.ActivateAppFacebook));
}
