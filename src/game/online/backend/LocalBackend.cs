namespace Zimbler.Online;

/// <summary>
/// A backend inside the program, with its data in the data folder, so that the whole game works without a network.
/// Its switches make it misbehave as a real one can.
/// </summary>
public sealed partial class LocalBackend : IBackend
{
    private const float ConnectSeconds = 0.05f;

    private readonly ScriptData m_Shipped = ReadObject(Resources.LoadText("LocalBackend"), "The resource LocalBackend");
    private readonly Queue<(Action<BackendReply> OnReply, BackendRequest Request, BackendReply? Reply)> m_Replies = new();
    private readonly Action m_SendNextReply;

    public LocalBackend()
    {
        m_SendNextReply = SendNextReply;
        Scripts = MakeScripts();
        ScriptData properties = m_Shipped.GetObject("Properties") ?? new ScriptData();
        Properties = properties.Keys.ToDictionary(code => code, code => $"{properties.GetObject(code)}");
    }

    public event Action<bool>? AvailabilityChanged;

    public event Action<string>? AuthenticationChanged;

    /// <summary>Raised for every request, also for those that are not answered.</summary>
    public event Action<BackendRequest>? Received;

    /// <summary>On becoming available it signs in the player it knows from an earlier run.</summary>
    public bool Available
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            string? keptPlayer = value && !Authenticated ? PlayerFile.Read() : null;
            UserId = keptPlayer ?? UserId;
            AvailabilityChanged?.Invoke(value);
            if (keptPlayer != null)
            {
                AuthenticationChanged?.Invoke(keptPlayer);
            }
        }
    }

    public bool Authenticated => UserId.Length > 0;

    public string UserId { get; private set; } = "";

    /// <summary>Real seconds until a reply arrives.</summary>
    public float Latency { get; set; }

    /// <summary>Every request is answered with errors.</summary>
    public bool Failing { get; set; }

    /// <summary>No request is answered, so each runs into its time limit.</summary>
    public bool Silent { get; set; }

    /// <summary>Properties and property sets as JSON text, by short code.</summary>
    public Dictionary<string, string> Properties { get; }

    /// <summary>What a sign-in reply says about the versions that are accepted.</summary>
    public ScriptData ConfigData
    {
        get => field ??= new ScriptData().Add("Android_MinimumClientVersion", BuildTool.BuildInfo.AppInfo.VersionId);
        set;
    }

    private static TwinFile PlayerFile => new(World.Doors.DataFolder, "backend/player.txt");

    /// <summary>A backend that becomes available in a moment.</summary>
    public static LocalBackend Connect()
    {
        var backend = new LocalBackend();
        TimeUtils.Wait(TimeSpan.FromSeconds(ConnectSeconds), () => backend.Available = true);
        return backend;
    }

    /// <summary>Makes a backend that is already available and signed in the game's client.</summary>
    public static LocalBackend InstallSignedIn()
    {
        var backend = new LocalBackend { Available = true };
        backend.SignIn();
        Backend.Client = backend;
        return backend;
    }

    public void Deliver(BackendRequest request, Action<BackendReply> onReply)
    {
        Received?.Invoke(request);
        if (Silent)
        {
            return;
        }

        // At once, so that a save sent while the game quits still arrives.
        BackendReply? reply = Answer(request);
        if (Latency > 0f)
        {
            ReplyLater(onReply, request, reply);
        }
        else
        {
            m_Replies.Enqueue((onReply, request, reply));
            World.Post(m_SendNextReply);
        }
    }

    private static ScriptData ReadObject(string? text, string source)
    {
        ScriptData? data = ScriptData.Parse(text);
        if (data == null)
        {
            Logger.ErrorOnce($"[LocalBackend] {source} is missing or not a JSON object.");
        }

        return data ?? new ScriptData();
    }

    private void SendNextReply()
    {
        (Action<BackendReply> onReply, BackendRequest request, BackendReply? reply) = m_Replies.Dequeue();
        onReply(reply ?? AnswerOnDelivery(request));
    }

    private void ReplyLater(Action<BackendReply> onReply, BackendRequest request, BackendReply? reply) =>
        TimeUtils.Wait(TimeSpan.FromSeconds(Latency), () => onReply(reply ?? AnswerOnDelivery(request)));

    /// <summary>Nothing for what takes effect only when its reply is delivered.</summary>
    private BackendReply? Answer(BackendRequest request) => request switch
    {
        _ when !Available => BackendReply.Failure("unavailable"),
        _ when Failing => BackendReply.Failure("failing"),
        DeviceAuthenticationRequest or LogEventRequest { EventKey: ClaimKey } => null,
        LogEventRequest logEvent when Scripts.TryGetValue(logEvent.EventKey, out var script) => script(logEvent),
        GetPropertyRequest get when FindProperty(get.ShortCode) is { } value => new BackendReply { Property = value },
        GetPropertySetRequest get when FindProperty(get.ShortCode) is { } set => new BackendReply { PropertySet = set },
        _ => BackendReply.Failure("unknown request"),
    };

    // The game pays a gift inside the reply, so whatever frame the program ends in, the gift is either paid or still on offer.
    private BackendReply AnswerOnDelivery(BackendRequest request) => request is LogEventRequest claim ? Scripts[ClaimKey](claim) : SignIn();

    private ScriptData? FindProperty(string shortCode) => ScriptData.Parse(Properties.GetValueOrDefault(shortCode));

    private BackendReply SignIn()
    {
        if (!Authenticated)
        {
            UserId = PlayerFile.ReadOrMake(() => Chance.NewGenerator().GetHexString(24, lowercase: true));
        }

        AuthenticationChanged?.Invoke(UserId);
        return new BackendReply { UserId = UserId, ScriptData = new ScriptData().Add("configData", ConfigData) };
    }
}
