namespace Zimbler.Online;

/// <summary>The desktop's social network: it starts, and every login ends without a token, so the device signs in instead.</summary>
public sealed class NoSocialSignIn : ISocialSignIn
{
    public bool IsInitialized { get; private set; }

    public string? AccessToken => null;

    public void Init(Action done)
    {
        IsInitialized = true;
        World.Post(done);
    }

    public void LogIn(Action<bool> done) => World.Post(() => done(false));

    public void ActivateApp()
    {
    }

    public void LogOut()
    {
    }
}
