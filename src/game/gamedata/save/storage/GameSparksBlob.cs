/*
 * Exchanges whole copies with the backend as Base64 text, through requests that are answered
 * later. Save turns the written bytes into a request and sends it at once or leaves it waiting;
 * each upload's reply then calls Flush for whatever has gathered meanwhile. Load empties the offer
 * and fills it when the reply comes, so callers must wait until Busy is false before they ask for
 * a copy.
 */
namespace Zimbler.Data;

/// <summary>Keeps a plain copy on the backend under the player's id. A player who is not signed in has none.</summary>
public sealed class GameSparksBlob : FileProvider
{
    private const string EventKeySave = "SetSaveData";
    private const string EventKeyLoad = "GetSaveData";
    private const string NameField = "Name";
    private const string DataField = "Data";

    private MemoryStream m_Written = new();
    private byte[] m_Fetched = [];

    // One upload at a time, or an older one could arrive last. Only the newest of those that wait is sent, and it answers for all.
    private LogEventRequest? m_NextUpload;
    private string m_NextName = "";
    /// <summary>
    /// Saves that the next upload answers for. If B and C are saved while A is under way, this
    /// reaches 2; only C is sent, and its reply completes both.
    /// </summary>
    private int m_SavesWaiting;

    public override bool IsPrivateToDevice => false;

    public override bool Save(string name)
    {
        if (Backend.Client.Authenticated)
        {
            // Taken before Begin, which would make the provider busy with this very save.
            bool mustWait = Busy;
            Begin();
            m_SavesWaiting++;
            // The bytes and the player's id are fixed now, so a waiting upload is untouched by
            // later writes.
            m_NextUpload = Request(EventKeySave, name).With(DataField, Convert.ToBase64String(m_Written.ToArray()));
            m_NextName = name;
            if (!mustWait)
            {
                Flush();
            }
        }

        return true;
    }

    public override void Flush()
    {
        (LogEventRequest? upload, string name, int saves) = (m_NextUpload, m_NextName, m_SavesWaiting);
        (m_NextUpload, m_SavesWaiting) = (null, 0);
        // The count was captured and reset before sending, so saves made from now on belong to the
        // next upload.
        upload?.Send(reply =>
        {
            Complete(saves);
            IsStale = reply.HasErrors;
            if (IsStale)
            {
                Logger.Warning($"[GameSparksBlob] \"{name}\" was not uploaded, the next save tries again: {reply.Errors}");
            }

            // Sends what gathered during the upload; with nothing waiting, the chain ends.
            Flush();
        });
    }

    public override void Load(string name)
    {
        m_Fetched = [];
        // Stays true when signed out or on an error. A reply without data clears it, which tells
        // "no copy there" from "no answer".
        WasUnreachable = true;
        if (Backend.Client.Authenticated)
        {
            Begin();
            Request(EventKeyLoad, name).Send(reply =>
            {
                Complete();
                WasUnreachable = reply.HasErrors;
                m_Fetched = Decode(reply.HasErrors ? null : reply.ScriptData?.GetString(DataField));
            });
        }
    }

    public override bool HasCopy(string name) => m_Fetched.Length > 0;

    public override Stream? GetReadStream(string name) => HasCopy(name) ? new MemoryStream(m_Fetched, writable: false) : null;

    public override Stream GetWriteStream(string name) => m_Written = new MemoryStream();

    public override void SkipCopy(string name) => m_Fetched = [];

    public override bool KeepCopyAt(string name, string path) => DataFolder.Replace(path, m_Fetched);

    private static LogEventRequest Request(string eventKey, string name) =>
        new LogEventRequest(eventKey).With(NameField, $"{name}.{Backend.Client.UserId}");

    /// <summary>
    /// Malformed text counts as no copy instead of throwing inside the reply.
    /// </summary>
    private static byte[] Decode(string? text) =>
        text != null && System.Buffers.Text.Base64.IsValid(text) ? Convert.FromBase64String(text) : [];
}
