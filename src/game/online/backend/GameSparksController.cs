/*
 * Drives the device sign-in from three sides: a change of availability, a sign-in notification and
 * a repeating routine. All of them call AuthenticateDevice, which checks the conditions itself and
 * so may be called at any time. The request goes through GameSparksManager, and its answer ends in
 * OnDeviceAuthenticated, which allows the next attempt.
 */
namespace Zimbler.Online;

/// <summary>Watches the backend and signs the device in once the social sign-in has failed.</summary>
public sealed class GameSparksController : NimbralEngine.SceneSingleton<GameSparksController>
{
    private const float RetrySeconds = 30f;

    [Authored] private GameSparksManager? m_GameSparksManager;

    private IBackend? m_Backend;
    private bool m_Authenticating;

    public GameSparksManager? GameSparksManager => m_GameSparksManager;

    /// <summary>Set by whoever tried the social sign-in. Until then the controller signs nobody in.</summary>
    public bool FacebookAuthenticationFailed { get; set; }

    /// <summary>
    /// Sends at most one request at a time. Setting FacebookAuthenticationFailed does not start a
    /// sign-in by itself; the next notification or the routine picks it up.
    /// </summary>
    public void AuthenticateDevice()
    {
        if (!FacebookAuthenticationFailed || !Backend.Client.Available || Backend.Client.Authenticated || m_Authenticating)
        {
            return;
        }

        if (m_GameSparksManager == null)
        {
            OnDeviceAuthenticated(false);
            return;
        }

        // Set before the call, so that a notification arriving before the answer cannot start a
        // second request. It is cleared in OnDeviceAuthenticated, which relies on every request
        // completing, if need be by its time limit.
        m_Authenticating = true;
        m_GameSparksManager.AuthenticateWithDevice(OnDeviceAuthenticated);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // A duplicate must not subscribe or start a second routine. Its m_Backend stays null, so
        // its OnDestroy has nothing to unsubscribe.
        if (Instance != this)
        {
            return;
        }

        if (m_GameSparksManager == null)
        {
            Logger.Error("GameSparksController: Could not find GameSparksManager component, failing initialization.");
        }

        // Kept because Backend.Client can be replaced later, and the handlers must be removed from
        // the object they were added to.
        m_Backend = Backend.Client;
        m_Backend.AvailabilityChanged += OnGameSparksAvailability;
        m_Backend.AuthenticationChanged += OnGameSparksAuthentication;
        StartRoutine(AuthenticationCheck());
    }

    protected override void OnDestroy()
    {
        m_Backend?.AvailabilityChanged -= OnGameSparksAvailability;
        m_Backend?.AuthenticationChanged -= OnGameSparksAuthentication;
        base.OnDestroy();
    }

    private IEnumerator<Wait> AuthenticationCheck()
    {
        while (true)
        {
            if (!Backend.Client.Authenticated)
            {
                // The wait comes before the attempt, so the first try of the routine is 30 seconds
                // after it finds nobody signed in. AuthenticateDevice checks again afterwards,
                // since somebody may have signed in meanwhile.
                yield return Wait.Seconds(RetrySeconds);
                AuthenticateDevice();
            }

            // Gives up the frame on every pass; without it the loop would spin forever while
            // somebody is signed in.
            yield return Wait.NextFrame;
        }
    }

    private void OnGameSparksAvailability(bool available)
    {
        Logger.Info($"GameSparksController: GameSparks service became {(available ? "available" : "unavailable")}.");
        AuthenticateDevice();
    }

    private void OnGameSparksAuthentication(string playerId)
    {
        if (Backend.Client.Authenticated)
        {
            Logger.Info("GameSparksController: Device authenticated.");
        }

        AuthenticateDevice();
    }

    private void OnDeviceAuthenticated(bool success)
    {
        m_Authenticating = false;
        Logger.Info(success ? "GameSparksController: Device authenticated." : "GameSparksController: Device failed authentication.");
    }
}
