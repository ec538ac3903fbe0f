/*
 * Answers the log events of the local backend from shipped data and files in the data folder.
 * MakeScripts maps event keys to methods, and those that concern a player are wrapped by
 * ForPlayer, which refuses them before sign-in. Saves are sealed with their name on writing and
 * opened with it on reading. A claim leaves a marker file, which takes the message out of later
 * lists.
 */
namespace Zimbler.Online;

public sealed partial class LocalBackend
{
    /// <summary>
    /// Optional: when it is missing, only the shipped messages are offered.
    /// </summary>
    private const string MessagesFile = "backend/messages.json";
    /// <summary>
    /// Shared with the code that delivers replies, which holds this event back and runs its script
    /// on delivery.
    /// </summary>
    private const string ClaimKey = "ClaimServerMessage";

    // The ship asks every few seconds, so there is one reply for all.
    private readonly BackendReply m_CurrentTime = BackendReply.Success(new ScriptData());

    /// <summary>What answers each log event, by event key.</summary>
    public Dictionary<string, Func<LogEventRequest, BackendReply>> Scripts { get; }

    // Escaped, so that no name can lead out of its folder.
    private static string StoredFile(string folder, string name) => $"backend/{folder}/{Uri.EscapeDataString(name)}.txt";

    private static BackendReply Stored(bool written) => written ? BackendReply.Success() : BackendReply.Failure("not stored");

    /// <summary>
    /// Returns the client's own timestamp unchanged beside the server's, or 0 if the request had
    /// none.
    /// </summary>
    private static BackendReply SyncTime(LogEventRequest request) => BackendReply.Success(new ScriptData()
        .Add("clientTimestamp", request.Attributes.GetLong("clientTimestamp") ?? 0)
        .Add("serverTimestamp", DateTime_Epoch.ToTimestamp(Time.UtcNow)));

    private static BackendReply SetSaveData(ScriptData attributes) =>
        attributes.GetString("Name") is { } name && attributes.GetString("Data") is { } data
            ? Stored(DataFolder.Replace(StoredFile("saves", name), Seal.Add(name, data)))
            : BackendReply.Failure("Name and Data are required");

    /// <summary>Hands out only what it was given. A damaged file is no save, and is put where the next one leaves it alone.</summary>
    private static BackendReply GetSaveData(ScriptData attributes)
    {
        string name = attributes.GetString("Name") ?? "";
        string path = StoredFile("saves", name);
        if (!DataFolder.Exists(path))
        {
            // Having no save is a success without "Data", which a caller can tell from a failed
            // read.
            return BackendReply.Success(new ScriptData());
        }

        string? stored = DataFolder.ReadText(path);
        if (Seal.Open(name, stored) is { } data)
        {
            return BackendReply.Success(new ScriptData().Add("Data", data));
        }

        // The name comes from a digest of the save's name and content, so different damaged saves
        // get different names, and the same one gets the same name again.
        string aside = $"set-aside/backend.{SaveDigests.Of(System.Text.Encoding.UTF8.GetBytes(name + stored))[..12]}";
        // Answering with an empty success here would pass off a file that is still in place as no
        // save.
        if (stored == null || !DataFolder.Move(path, aside))
        {
            return BackendReply.Failure("not readable");
        }

        Logger.Warning($"[LocalBackend] A stored save is damaged and is kept as \"{aside}\".");
        return BackendReply.Success(new ScriptData());
    }

    private Dictionary<string, Func<LogEventRequest, BackendReply>> MakeScripts() => new()
    {
        ["GetCurrentTime"] = _ => GetCurrentTime(),
        ["TimeSync"] = SyncTime,
        ["ABTestLevels"] = _ => BackendReply.Success(m_Shipped.GetObject("ABTestLevels")),

        // There is never newer static data than the game was shipped with.
        ["SampleEvent"] = _ => BackendReply.Success(),
        ["SetSaveData"] = ForPlayer(SetSaveData),
        ["GetSaveData"] = ForPlayer(GetSaveData),
        ["GetServerMessages"] = ForPlayer(_ => BackendReply.Success(new ScriptData().Add("messages", UnclaimedMessages()))),
        [ClaimKey] = ForPlayer(Claim),
    };

    private BackendReply GetCurrentTime()
    {
        // Ticks are 100 nanoseconds, so one second after the epoch is 10000000. The shared reply
        // is rewritten by each request, so a receiver should read the time at once and not keep
        // the reply.
        m_CurrentTime.ScriptData!.Add("Time", (Time.UtcNow - DateTime.UnixEpoch).Ticks);
        return m_CurrentTime;
    }

    /// <summary>
    /// Sign-in is checked when the script runs, not when the table is built, so the table can be
    /// made in the constructor.
    /// </summary>
    private Func<LogEventRequest, BackendReply> ForPlayer(Func<ScriptData, BackendReply> script) =>
        request => Authenticated ? script(request.Attributes) : BackendReply.Failure("not signed in");

    /// <summary>
    /// Shipped messages come before those of the file, which is read again on each call, so changes
    /// to it show without a restart.
    /// </summary>
    private IEnumerable<ScriptData> UnclaimedMessages() =>
        new[] { m_Shipped, ReadObject(DataFolder.ReadText(MessagesFile) ?? "{}", MessagesFile) }
            .SelectMany(source => source.GetObjectList("messages") ?? [])
            .Where(message => !DataFolder.Exists(StoredFile("claimed", message.GetString("id") ?? "")));

    /// <summary>
    /// Looks among unclaimed messages only, so a second claim of the same id fails with "no such
    /// message". If two messages share an id, the first one is paid and the marker hides both.
    /// </summary>
    private BackendReply Claim(ScriptData attributes)
    {
        if (attributes.GetString("MessageId") is not { } id
            || UnclaimedMessages().FirstOrDefault(message => message.GetString("id") == id) is not { } gift)
        {
            return BackendReply.Failure("no such message");
        }

        int coins = gift.GetInt("coins") ?? 0;
        int gems = gift.GetInt("gems") ?? 0;
        // The digest covers the amounts with missing ones as 0. A gift of 50 coins and no gems is
        // signed as 50 and 0, which is also how ClaimMessage reads the reply before comparing.
        var grant = new ScriptData().Add("coins", coins).Add("gems", gems).Add("d", GameSparksMessages.ComputeDigest(coins, gems));
        // The marker is written before success is returned. If writing fails, the claim fails too
        // and the gift stays on offer. Its existence is what counts as claimed; the player id
        // inside is not read here.
        return DataFolder.Replace(StoredFile("claimed", id), UserId) ? BackendReply.Success(grant) : Stored(false);
    }
}
