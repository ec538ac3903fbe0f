namespace Zimbler.Online;

/// <summary>A social network whose account can stand for the player at the backend.</summary>
public interface ISocialSignIn
{
    bool IsInitialized { get; }

    /// <summary>Nothing unless the player is signed in. Never log it.</summary>
    string? AccessToken { get; }

    void Init(Action done);

    void ActivateApp();

    /// <summary>Calls back once, with whether the player cancelled; <see cref="AccessToken"/> tells whether it worked.</summary>
    void LogIn(Action<bool> done);

    void LogOut();
}
