namespace Zimbler.Online;

/// <summary>
/// The backend's teams, and the ids of those that the player is known to be in. Operations with an owner id (which may be
/// nothing) name the team by type; the others name it by id. Nothing in the game uses it.
/// </summary>
public sealed class GSTeam : Component
{
    private readonly List<string> m_TeamIds = [];

    public IReadOnlyList<string> TeamIds => m_TeamIds;

    public bool IsInTeam => m_TeamIds.Count > 0;

    public void CreateTeam(string teamName, string teamType, Action<BackendReply> callback, string? teamId = null) =>
        Send(new CreateTeamRequest(teamName) { TeamType = teamType, TeamId = teamId }, Remember, callback);

    public void FetchJoinedTeam(Action<BackendReply> callback, bool ownedOnly = false, IReadOnlyList<string>? teamTypes = null) =>
        Send(new GetMyTeamsRequest(ownedOnly, teamTypes), data => data?.GetObjectList("teams")?.ForEach(Remember), callback);

    public void FetchTeam(string teamId, Action<BackendReply> callback) => new GetTeamRequest { TeamId = teamId }.Send(callback);

    public void FetchTeam(string teamType, Action<BackendReply> callback, string? ownerId) =>
        new GetTeamRequest { TeamType = teamType, OwnerId = ownerId }.Send(callback);

    public void FindTeam(
        string searchTerm, Action<BackendReply> callback, string? typeFilter = null, int entryCount = 50, int offset = 0) =>
        new ListTeamsRequest(searchTerm, entryCount, offset) { TeamType = typeFilter }.Send(callback);

    public void JoinTeam(string teamId, Action<BackendReply> callback) => Send(new JoinTeamRequest { TeamId = teamId }, Remember, callback);

    public void JoinTeam(string teamType, Action<BackendReply> callback, string? ownerId) =>
        Send(new JoinTeamRequest { TeamType = teamType, OwnerId = ownerId }, Remember, callback);

    public void DeleteTeam(string teamId, Action<BackendReply> callback) =>
        Send(new DropTeamRequest { TeamId = teamId }, _ => m_TeamIds.Remove(teamId), callback);

    public void LeaveTeam(string teamId, Action<BackendReply> callback) => Send(new LeaveTeamRequest { TeamId = teamId }, Forget, callback);

    public void LeaveTeam(string teamType, Action<BackendReply> callback, string? ownerId) =>
        Send(new LeaveTeamRequest { TeamType = teamType, OwnerId = ownerId }, Forget, callback);

    public void GetTeamChatHistory(string teamId, Action<BackendReply> callback, int entryCount = 50, int offset = 0) =>
        new ListTeamChatRequest(entryCount, offset) { TeamId = teamId }.Send(callback);

    public void GetTeamChatHistory(string teamType, Action<BackendReply> callback, string? ownerId, int entryCount = 0, int offset = 0) =>
        new ListTeamChatRequest(entryCount, offset) { TeamType = teamType, OwnerId = ownerId }.Send(callback);

    public void SendTeamChatMessage(string message, string teamId, Action<BackendReply> callback) =>
        new SendTeamChatMessageRequest(message) { TeamId = teamId }.Send(callback);

    public void SendTeamChatMessage(string message, string teamType, Action<BackendReply> callback, string? ownerId) =>
        new SendTeamChatMessageRequest(message) { TeamType = teamType, OwnerId = ownerId }.Send(callback);

    protected override void OnStart()
    {
        Logger.Assert(SceneObject.FindFirst<GameSparksManager>() != null, "[GSTeam] There is no GameSparksManager in the scene.");
        FetchJoinedTeam(_ => { });
    }

    private static void Send(TeamRequest request, Action<ScriptData?> onSuccess, Action<BackendReply> callback) => request.Send(reply =>
    {
        if (!reply.HasErrors)
        {
            onSuccess(reply.ScriptData);
        }

        callback(reply);
    });

    private void Remember(ScriptData? team)
    {
        if (team?.GetString("teamId") is { } id && !m_TeamIds.Contains(id))
        {
            m_TeamIds.Add(id);
        }
    }

    private void Forget(ScriptData? team) => m_TeamIds.Remove(team?.GetString("teamId") ?? "");
}
