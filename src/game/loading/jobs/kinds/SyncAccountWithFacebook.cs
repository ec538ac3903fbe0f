namespace Zimbler.Loading;

/// <summary>Signs the player in with his social account, or else with the device, and then asks the backend for the time.</summary>
public sealed class SyncAccountWithFacebook(params int[] dependencies)
    : Job(InitServicesJobIDs.SyncAccountWithFacebook, LocalisationEnum.Loading, dependencies)
{
    private bool m_IsConnected;

    public override float Weight => 1;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        if (GameSparksController.Instance != null && GameSparksController.Instance.GameSparksManager is { } manager)
        {
            yield return Wait.For(SignIn(GameSparksController.Instance, manager));
        }

        // Only now: the backend tells the time to those who are signed in.
        ServerTimeCheck.GetServerTime();
        CompleteJob();
    }

    private static IEnumerator<Wait> LogIn(ISocialSignIn social)
    {
        bool? cancelled = null;
        social.LogIn(answer => cancelled = answer);
        yield return Wait.Until(() => cancelled != null);
        if (social.AccessToken == null)
        {
            Logger.Error("Authentication Error: No access token available!");
            MiscData.Instance.FacebookLoginRemainingAttempts -= cancelled == true ? 1 : 0;
        }
    }

    private IEnumerator<Wait> SignIn(GameSparksController controller, GameSparksManager manager)
    {
        ISocialSignIn social = SocialSignIn.Network;
        if (Backend.Client.Available && social is not NoSocialSignIn and { IsInitialized: true })
        {
            if (social.AccessToken == null && MiscData.Instance.FacebookLoginRemainingAttempts > 0)
            {
                yield return Wait.For(LogIn(social));
            }

            if (social.AccessToken is { } token)
            {
                yield return Wait.For(Connect(token, manager));
            }
        }

        // With this the controller signs the device in by itself, should the backend come later.
        controller.FacebookAuthenticationFailed |= !m_IsConnected;

        // Also when the backend kept the sign-in: only a reply tells the oldest version it accepts.
        if (Backend.Client.Available && !manager.HasSignedIn)
        {
            yield return Wait.For(manager.SignInDevice());
        }
    }

    private IEnumerator<Wait> Connect(string token, GameSparksManager manager)
    {
        BackendReply? reply = null;
        new FacebookConnectRequest(token).Send(answer => reply = answer);
        yield return Wait.Until(() => reply != null);
        if (reply!.HasErrors)
        {
            Logger.Error($"Authentication Error: {reply.Errors}!");
            yield break;
        }

        (m_IsConnected, manager.authenticationData) = (true, reply);

        // The saved game reaches for the static data that the device has cached as soon as it is read.
        yield return Wait.For(LocalData.Instance.DoLoad(null, force: false));
        bool loaded = false;
        yield return Wait.For(KestraneSaveFile.Instance.DoLoad(success => loaded = success, force: false));
        if (!loaded)
        {
            Logger.Error("Could not load save file!");
        }
    }
}
