/*
 * Stands in for a social network and counts the calls made to it. Init and LogIn report through
 * World.Post, not inside the call, so callers must cope with a later answer.
 */
namespace Tests;

/// <summary>A network whose sign-in ends as the test says.</summary>
public sealed class SocialNetwork : ISocialSignIn
{
    public string? TokenAfterLogIn { get; set; }

    public bool Cancels { get; set; }

    public int Activations { get; private set; }

    public int LogIns { get; private set; }

    public bool IsInitialized { get; private set; }

    public string? AccessToken { get; private set; }

    public void Init(Action done) => Engine.World.Post(() =>
    {
        IsInitialized = true;
        done();
    });

    public void ActivateApp() => Activations++;

    /// <summary>
    /// The token is in place before done runs, even when Cancels is true.
    /// </summary>
    public void LogIn(Action<bool> done)
    {
        (LogIns, AccessToken) = (LogIns + 1, TokenAfterLogIn);
        Engine.World.Post(() => done(Cancels));
    }

    public void LogOut() => AccessToken = null;
}
