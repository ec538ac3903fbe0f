/*
 * Sends a matchmaking request and keeps the caller's callback in m_FindMatchCallback until the
 * outcome is known. FindMatch puts its handlers on the service; after that a found match, a failed
 * search, an error reply, a cancel or the destruction of the component ends in Answer, which
 * empties the field. An empty field means that no caller is waiting, so a match that is found
 * later opens no channel.
 */
namespace Zimbler.Online;

/// <summary>Finds a match and hands back a channel to it. Every search is answered once. Nothing in the game uses it.</summary>
public sealed class GSMatchmaking : Component
{
    private MatchRequestCallback? m_FindMatchCallback;
    /// <summary>
    /// Number of the newest search; a reply is ignored when a later search has begun since its
    /// request was sent.
    /// </summary>
    private int m_Search;

    static GSMatchmaking() => World.OnReset(() => OnMatchmakingResponse = null);

    /// <summary>Gets a channel or an error; neither when no match was found or the search was given up.</summary>
    public delegate void MatchRequestCallback(GSRealtimeChannel? result, string? error);

    /// <summary>Sees the backend's acceptance of a search, and gives the search up by answering false.</summary>
    public static Func<BackendReply, bool>? OnMatchmakingResponse { get; set; }

    public void FindMatch(
        string matchType,
        MatchRequestCallback? callback,
        int skill = 0,
        string? matchGroup = null,
        ScriptData? matchData = null,
        ScriptData? userData = null)
    {
        // This refusal and the next return before the fields are touched, so a search already
        // under way goes on.
        if (!Backend.Client.Authenticated)
        {
            Logger.Error("Unable to FindMatch if not authenticated with GameSparks first.");
            callback?.Invoke(null, "Not authenticated.");
            return;
        }

        if (Backend.Client is not IRealtimeService service)
        {
            callback?.Invoke(null, "This backend has no matches.");
            return;
        }

        Logger.Assert(m_FindMatchCallback == null,
            "Match Request already in progress, cannot connect to multiple matches at the same time.");
        Logger.Assert(callback != null, "You MUST supply a MatchRequestCallback when calling FindMatch.");
        // The older callback is set aside and called last, when the new search is already set up
        // and sent.
        MatchRequestCallback? replaced = m_FindMatchCallback;
        m_FindMatchCallback = callback;
        int search = ++m_Search;
        (service.MatchFound, service.MatchNotFound) = (OnMatchFound, OnMatchNotFound);
        Logger.Info("Attempting to find match...");
        new MatchmakingRequest(matchType, matchGroup is "" ? null : matchGroup, skill, matchData, userData).Send(reply =>
        {
            if (search == m_Search)
            {
                OnSearchReply(reply);
            }
        });
        replaced?.Invoke(null, "Replaced by another search.");
    }

    public void CancelFindMatch(string matchType, string? matchGroup)
    {
        new MatchmakingRequest(matchType, matchGroup, Action: "cancel").Send(
            _ => Logger.Info("Cancelled matchmaking succesfully!"), reply => Logger.Error(reply.Errors!), BackendRequest.DefaultTimeLimit);
        // The caller is answered at once, without waiting for the backend to confirm the cancel.
        Answer(null, null);
    }

    public void OnMatchFound(MatchFoundMessage match)
    {
        Logger.Info("Match found! Creating channel connection.");
        if (m_FindMatchCallback != null && this != null)
        {
            var holder = new SceneObject("Channel_" + match.MatchId);
            holder.Transform.SetParent(Transform);
            var channel = holder.AddComponent<GSRealtimeChannel>();
            channel.InitializeChannel(match);
            Answer(channel, null);
        }
    }

    public void OnMatchNotFound()
    {
        Logger.Info("Match not found.");
        Answer(null, null);
    }

    protected override void OnDestroy() => Answer(null, null);

    /// <summary>
    /// An accepted search is not answered here unless the hook returns false: the callback goes on
    /// waiting for OnMatchFound or OnMatchNotFound.
    /// </summary>
    private void OnSearchReply(BackendReply reply)
    {
        if (reply.HasErrors)
        {
            Logger.Error(reply.Errors!);
            Answer(null, reply.Errors);
        }
        else if (OnMatchmakingResponse?.Invoke(reply) == false)
        {
            Answer(null, null);
        }
    }

    private void Answer(GSRealtimeChannel? channel, string? error)
    {
        MatchRequestCallback? callback = m_FindMatchCallback;
        // Cleared before the call, so a second Answer does nothing and the callback may itself
        // start a new search.
        m_FindMatchCallback = null;
        callback?.Invoke(channel, error);
    }
}
