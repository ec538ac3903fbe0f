/*
 * Initialises the sign-in network unless that has already happened, then announces the app to it.
 * A failed start is logged and the job still completes, so SyncAccountWithFacebook, which depends
 * on it, gets its turn.
 */
namespace Zimbler.Loading;

/// <summary>Starts the social network and tells it that the game is running.</summary>
public sealed class ActivateAppFacebook(params int[] dependencies)
    : Job(InitServicesJobIDs.ActivateAppFacebook, LocalisationEnum.Loading, dependencies)
{
    public override float Weight => 1;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        ISocialSignIn social = SocialSignIn.Network;
        if (!social.IsInitialized)
        {
            bool answered = false;
            social.Init(() => answered = true);
            yield return Wait.Until(() => answered);
        }

        // Asked again because the callback brings no result.
        if (social.IsInitialized)
        {
            social.ActivateApp();
            Logger.Info("Activated facebook!");
        }
        else
        {
            Logger.Error("Could not initialize Facebook!");
        }

        CompleteJob();
    }
}
