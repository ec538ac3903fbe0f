namespace Zimbler.Online;

/// <summary>The online steps of a start. They end whatever the backend does, so the game also begins without one.</summary>
public static class OnlineStartUp
{
    private const float BackendPatience = 5f;

    /// <summary>Waits for the backend, signs in and asks for the time.</summary>
    public static IEnumerator<Wait> Run()
    {
        if (!Backend.Client.Available)
        {
            yield return Wait.For(new WaitForConditionalTimeout(BackendPatience, ignoreTimeScale: true, () => Backend.Client.Available));
        }

        if (Backend.Client.Available && GameSparksController.Instance != null)
        {
            yield return Wait.For(SignIn(GameSparksController.Instance));
        }

        ServerTimeCheck.GetServerTime();
    }

    private static IEnumerator<Wait> SignIn(GameSparksController controller)
    {
        ISocialSignIn social = SocialSignIn.Network;
        if (!social.IsInitialized)
        {
            yield return UntilCalledBack(social.Init);
        }

        social.ActivateApp();
        if (social.AccessToken == null)
        {
            yield return UntilCalledBack(done => social.LogIn(_ => done()));
        }

        BackendReply? connected = null;
        if (social.AccessToken is { } token)
        {
            new FacebookConnectRequest(token).Send(reply => connected = reply);
            yield return Wait.Until(() => connected != null);
        }

        GameSparksManager? manager = controller.GameSparksManager;
        controller.FacebookAuthenticationFailed |= connected == null || connected.HasErrors;
        if (manager == null)
        {
            yield break;
        }

        if (connected is { HasErrors: false })
        {
            manager.authenticationData = connected;
        }
        else if (manager.authenticationData == null || !Backend.Client.Authenticated)
        {
            // Also when the backend kept the sign-in: only a reply tells the oldest version it accepts.
            yield return UntilCalledBack(done => manager.AuthenticateWithDevice(_ => done()));
        }
    }

    private static Wait UntilCalledBack(Action<Action> begin)
    {
        bool done = false;
        begin(() => done = true);
        return Wait.Until(() => done);
    }
}
