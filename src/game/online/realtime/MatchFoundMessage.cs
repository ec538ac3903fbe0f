namespace Zimbler.Online;

/// <summary>Where the match that was found takes place, and with whom.</summary>
public sealed record MatchFoundMessage(
    string MatchId, string Host, int Port, string AccessToken, IReadOnlyList<RealtimeSessionInfo.RTPlayer> Participants)
{
    /// <summary>Leaves the token out, so that it cannot end up in a log.</summary>
    public override string ToString() => $"Match {MatchId} at {Host}:{Port}";
}
