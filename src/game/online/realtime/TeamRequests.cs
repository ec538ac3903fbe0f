namespace Zimbler.Online;

/// <summary>
/// A request about teams. A team is named by its id, or by its type and owner. The script data of a reply holds the team's
/// "teamId", or a list "teams" of such objects.
/// </summary>
public abstract record TeamRequest : BackendRequest
{
    public string? TeamId { get; init => field = value is "" ? null : value; }

    public string? TeamType { get; init => field = value is "" ? null : value; }

    public string? OwnerId { get; init => field = value is "" ? null : value; }
}

public sealed record CreateTeamRequest(string TeamName) : TeamRequest;

public sealed record GetMyTeamsRequest(bool OwnedOnly, IReadOnlyList<string>? TeamTypes) : TeamRequest;

public sealed record GetTeamRequest : TeamRequest;

public sealed record ListTeamsRequest(string TeamNameFilter, int EntryCount, int Offset) : TeamRequest;

public sealed record JoinTeamRequest : TeamRequest;

public sealed record DropTeamRequest : TeamRequest;

public sealed record LeaveTeamRequest : TeamRequest;

public sealed record ListTeamChatRequest(int EntryCount, int Offset) : TeamRequest;

public sealed record SendTeamChatMessageRequest(string Message) : TeamRequest;
