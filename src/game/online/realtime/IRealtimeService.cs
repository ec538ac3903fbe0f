namespace Zimbler.Online;

/// <summary>The backend's multiplayer side: it pushes the outcome of matchmaking and opens sessions.</summary>
public interface IRealtimeService
{
    /// <summary>There is one listener at a time.</summary>
    Action<MatchFoundMessage>? MatchFound { get; set; }

    /// <inheritdoc cref="MatchFound"/>
    Action? MatchNotFound { get; set; }

    IRealtimeSession Connect(MatchFoundMessage match, IRealtimeListener listener);
}
