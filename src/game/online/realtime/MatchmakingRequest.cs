namespace Zimbler.Online;

/// <summary>Joins the search for a match or, with the action "cancel", leaves it.</summary>
public sealed record MatchmakingRequest(
    string MatchShortCode,
    string? MatchGroup,
    int Skill = 0,
    ScriptData? MatchData = null,
    ScriptData? ParticipantData = null,
    string? Action = null) : BackendRequest;
