namespace Zimbler.Online;

/// <summary>What a channel knows about its match.</summary>
public sealed class RealtimeSessionInfo(MatchFoundMessage match)
{
    public string host => match.Host;

    public int port => match.Port;

    public string accessToken => match.AccessToken;

    public string matchID => match.MatchId;

    public List<RTPlayer> playerList { get; } = [.. match.Participants];

    /// <summary>A participant, with the id that the backend knows and the one within the session.</summary>
    public sealed record RTPlayer(string displayName, string id, int peerId, bool isOnline = false);
}
