namespace Zimbler.Online;

public sealed partial class LocalBackend
{
    private const string MessagesFile = "backend/messages.json";

    /// <summary>What answers each log event, by event key.</summary>
    public Dictionary<string, Func<LogEventRequest, BackendReply>> Scripts { get; }

    // Escaped, so that no name can lead out of its folder.
    private static string StoredFile(string folder, string name) => $"backend/{folder}/{Uri.EscapeDataString(name)}.txt";

    private static BackendReply Stored(bool written) => written ? BackendReply.Success() : BackendReply.Failure("not stored");

    private static BackendReply SyncTime(LogEventRequest request) => BackendReply.Success(new ScriptData()
        .Add("clientTimestamp", request.Attributes.GetLong("clientTimestamp") ?? 0)
        .Add("serverTimestamp", DateTime_Epoch.ToTimestamp(Time.UtcNow)));

    private static BackendReply SetSaveData(ScriptData attributes) =>
        attributes.GetString("Name") is { } name && attributes.GetString("Data") is { } data
            ? Stored(DataFolder.Replace(StoredFile("saves", name), data))
            : BackendReply.Failure("Name and Data are required");

    private static BackendReply GetSaveData(ScriptData attributes) =>
        DataFolder.ReadText(StoredFile("saves", attributes.GetString("Name") ?? "")) is { } data
            ? BackendReply.Success(new ScriptData().Add("Data", data))
            : BackendReply.Success(new ScriptData());

    private Dictionary<string, Func<LogEventRequest, BackendReply>> MakeScripts() => new()
    {
        ["GetCurrentTime"] = _ => BackendReply.Success(new ScriptData().Add("Time", (Time.UtcNow - DateTime.UnixEpoch).Ticks)),
        ["TimeSync"] = SyncTime,
        ["ABTestLevels"] = _ => BackendReply.Success(m_Shipped.GetObject("ABTestLevels")),

        // There is never newer static data than the game was shipped with.
        ["SampleEvent"] = _ => BackendReply.Success(),
        ["SetSaveData"] = ForPlayer(SetSaveData),
        ["GetSaveData"] = ForPlayer(GetSaveData),
        ["GetServerMessages"] = ForPlayer(_ => BackendReply.Success(new ScriptData().Add("messages", UnclaimedMessages()))),
        ["ClaimServerMessage"] = ForPlayer(Claim),
    };

    private Func<LogEventRequest, BackendReply> ForPlayer(Func<ScriptData, BackendReply> script) =>
        request => Authenticated ? script(request.Attributes) : BackendReply.Failure("not signed in");

    private IEnumerable<ScriptData> UnclaimedMessages() =>
        new[] { m_Shipped, ReadObject(DataFolder.ReadText(MessagesFile) ?? "{}", MessagesFile) }
            .SelectMany(source => source.GetObjectList("messages") ?? [])
            .Where(message => !DataFolder.Exists(StoredFile("claimed", message.GetString("id") ?? "")));

    private BackendReply Claim(ScriptData attributes)
    {
        if (attributes.GetString("MessageId") is not { } id
            || UnclaimedMessages().FirstOrDefault(message => message.GetString("id") == id) is not { } gift)
        {
            return BackendReply.Failure("no such message");
        }

        int coins = gift.GetInt("coins") ?? 0;
        int gems = gift.GetInt("gems") ?? 0;
        var grant = new ScriptData().Add("coins", coins).Add("gems", gems).Add("d", GameSparksMessages.ComputeDigest(coins, gems));
        return DataFolder.Replace(StoredFile("claimed", id), UserId) ? BackendReply.Success(grant) : Stored(false);
    }
}
