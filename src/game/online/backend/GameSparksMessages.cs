using System.Security.Cryptography;
using System.Text;

namespace Zimbler.Online;

/// <summary>Fetches the messages and gifts that the backend holds for the player, and claims them.</summary>
public sealed class GameSparksMessages : Component
{
    private readonly List<ServerMessage> m_PendingMessages = [];

    [Authored] private int m_CheckMinIntervalSeconds;

    private IBackend? m_Backend;
    private double m_LastCheckTime = double.NegativeInfinity;
    private bool m_CheckInProgress;

    /// <summary>Null while there is no backend manager.</summary>
    public static GameSparksMessages? Current =>
        GameSparksController.Instance != null && GameSparksController.Instance.GameSparksManager is var manager && manager != null
            ? manager.GetModule<GameSparksMessages>()
            : null;

    public bool HasPendingMessages => m_PendingMessages.Count > 0;

    /// <summary>What a claim's reply must carry for its amounts to be paid.</summary>
    public static string ComputeDigest(int coins, int gems)
    {
        string claim = BuildTool.BuildInfo.GetStringValue(GameInfoKeys.GiftClaimTemplate)
            .Replace("{0}", $"{coins}").Replace("{1}", $"{gems}");
        return Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(claim)));
    }

    public ServerMessage GetMessageTop() => HasPendingMessages
        ? m_PendingMessages[0]
        : throw new InvalidOperationException(
            "Message top requested when no messages are available. Use HasPendingMessages to check for availability.");

    /// <summary>Does nothing while a fetch is under way or too soon after the last.</summary>
    public void CheckForMessages()
    {
        if (m_CheckInProgress || Time.PreciseRealSeconds - m_LastCheckTime < m_CheckMinIntervalSeconds)
        {
            return;
        }

        m_LastCheckTime = Time.PreciseRealSeconds;
        m_CheckInProgress = true;
        new LogEventRequest("GetServerMessages").Send(OnMessages);
    }

    /// <summary>Calls back once, with success, coins and gems. The caller pays out.</summary>
    public void ClaimMessage(string messageId, Action<bool, int, int> callback) =>
        new LogEventRequest("ClaimServerMessage").With("MessageId", messageId).Send(reply =>
        {
            int coins = reply.ScriptData?.GetInt("coins") ?? 0;
            int gems = reply.ScriptData?.GetInt("gems") ?? 0;
            if (!reply.HasErrors && reply.ScriptData?.GetString("d") == ComputeDigest(coins, gems))
            {
                RemoveMessage(messageId);
                callback(true, coins, gems);
                return;
            }

            Logger.Error($"[GameSparksMessages] The claim of {messageId} failed: {reply.Errors ?? "its digest does not match."}");
            callback(false, 0, 0);
        });

    public void RemoveMessage(string messageId)
    {
        int index = m_PendingMessages.FindIndex(message => message.MessageId == messageId);
        if (index >= 0)
        {
            m_PendingMessages.RemoveAt(index);
        }
    }

    protected override void OnCreate()
    {
        m_Backend = Backend.Client;
        m_Backend.AuthenticationChanged += OnAuthentication;

        // After a restart the player is still signed in, and no notification will say so.
        OnAuthentication(m_Backend.UserId);
    }

    protected override void OnDestroy() => m_Backend?.AuthenticationChanged -= OnAuthentication;

    private void OnAuthentication(string playerId)
    {
        if (Backend.Client.Available && Backend.Client.Authenticated)
        {
            CheckForMessages();
        }
    }

    private void OnMessages(BackendReply reply)
    {
        m_CheckInProgress = false;
        if (reply.HasErrors || reply.ScriptData?.GetObjectList("messages") is not { } entries)
        {
            Logger.Error(reply.Errors ?? "Server Message Request returned data with no message list.");
            return;
        }

        // The newest message is the last of the reply, and is shown first.
        entries.Reverse();
        m_PendingMessages.Clear();
        foreach (ScriptData entry in entries)
        {
            if (entry.GetString("id") is { } id && entry.GetString("text") is { } text)
            {
                m_PendingMessages.Add(new(entry.GetBoolean("localise") ?? false, id, text, entry.GetInt("coins"), entry.GetInt("gems")));
            }
        }
    }

    /// <summary>A message from the backend. Its text is a text key when <paramref name="TextIsLocalisationKey"/> is set.</summary>
    public readonly record struct ServerMessage(
        bool TextIsLocalisationKey, string MessageId, string TextLocalisationId, int? CoinReward, int? GemReward);
}
