namespace Zimbler.Online;

/// <summary>Everything the game needs of a backend. Notifications and replies arrive on the main thread.</summary>
public interface IBackend
{
    /// <summary>Raised with the new value of <see cref="Available"/>.</summary>
    event Action<bool>? AvailabilityChanged;

    /// <summary>Raised with the player's id when somebody signs in.</summary>
    event Action<string>? AuthenticationChanged;

    bool Available { get; }

    /// <summary>May become true without any request, when the backend has kept an earlier sign-in.</summary>
    bool Authenticated { get; }

    /// <summary>The id of the signed-in player; empty before sign-in.</summary>
    string UserId { get; }

    /// <summary>
    /// Carries a request and, some time after this call, its one reply. The game goes through
    /// <see cref="BackendRequest.Send(Action{BackendReply})"/>, which adds the time limit.
    /// </summary>
    void Deliver(BackendRequest request, Action<BackendReply> onReply);
}
