/*
 * Brings the backend's configuration into GameConfigurationData and the speed table of this run.
 * Run waits a limited time for sign-in, then adopts the fetched property set or, when offline,
 * builds the table from the configuration already held. It then sends the advert and test requests
 * and completes the job without waiting for their replies, so those values can change after boot.
 * Replies with a property pass through Parse, which calls the adopting method only when the JSON
 * could be read.
 */
namespace Zimbler.Data;

/// <summary>The boot job that fetches the game configuration, the advert settings and the player's A/B tests.</summary>
public sealed class LoadGameConfiguration(params int[] dependencies) : Job(JobID, LocalisationEnum.Loading, dependencies)
{
    public const int JobID = 19;

    private const float SignInSeconds = 10;
    private const string NoTest = "Default";

    public override float Weight => 1;

    private static GameConfigurationData Saved => GameConfigurationData.Instance;

    private static bool IsOnline =>
        Application.Reachability != Reachability.None && Backend.Client is { Available: true, Authenticated: true };

    public static void CreateDataSpeed(GameData configuration)
    {
        // Both parts must be present, although only the speeds are used. A new GameData has
        // neither, so no table is made from it.
        if (configuration is { SpeedData: { } speeds, LifesData: not null })
        {
            CreateDataSpeed(speeds.data);
        }
    }

    public static void CreateDataSpeed(LevelData[] rows)
    {
        // An existing table is reused, so a second call replaces its rows instead of adding
        // another component.
        SpeedMetaData table = SpeedMetaData.Instance;
        (table != null ? table : new SceneObject("LevelsMetaData").AddComponent<SpeedMetaData>()).SetLevelData(rows);
    }

    public static void UpdateDataSpeed(ModelSpeedData speeds)
    {
        // Unlike CreateDataSpeed, this makes no table: rows that arrive while there is none are
        // dropped.
        if (SpeedMetaData.Instance != null)
        {
            SpeedMetaData.Instance.SetLevelData(speeds.data);
        }
    }

    public static void ADInfo()
    {
        if (IsOnline)
        {
            FetchProperty<AD_Infos>("AD_Infos", infos => GameConfigurationData.ADsInfoData = infos.data);
        }
    }

    public static void ABTest()
    {
        if (IsOnline)
        {
            // The code held so far goes out with the request, and AdoptTests may replace it with
            // the one in the reply.
            new LogEventRequest("ABTestLevels")
                .With("isNewPlayer", Settings.Instance.BootCount == 1 ? 1 : 0)
                .With("ABTestCode", Saved.ABTestCode.Value)
                .Send(AdoptTests);
        }
    }

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());

        var giveUpAt = Time.RealSeconds + SignInSeconds;
        // Ends on sign-in, when the client is missing or unavailable, or after SignInSeconds of
        // real time, so a player without a connection still gets through boot.
        while (Backend.Client is { Available: true, Authenticated: false } && Time.RealSeconds < giveUpAt)
        {
            yield return Wait.NextFrame;
        }

        if (IsOnline)
        {
            BackendReply? reply = null;
            new GetPropertySetRequest("GameConfiguration").Send(answer => reply = answer);
            // The configuration has to be adopted before ABTest goes out, because AdoptTests
            // writes some of the same fields and its answer must come last.
            yield return Wait.Until(() => reply != null);
            Parse<GameData>("GameConfiguration", reply!.PropertySet, AdoptConfiguration);
        }
        else
        {
            // ABGameData lasts for one run only. If nothing was fetched earlier in this run it is
            // blank, no table is made, and levels keep their own speeds.
            CreateDataSpeed(Saved.ABGameData);
        }

        ADInfo();
        ABTest();
        ReplicatorItemsManager.Instance.WatchAdForReRollSpin = false;
        Logger.Info("<b>load game config complete</b>");
        CompleteJob();
    }

    private static void AdoptConfiguration(GameData configuration)
    {
        // Missing parts become blank ones, which lets the check in CreateDataSpeed pass. A
        // configuration without speeds thus gives an empty table with its test off.
        ModelSpeedData speeds = configuration.SpeedData ??= new();
        ModelLifesData lives = configuration.LifesData ??= new();
        Saved.ABGameData = configuration;
        Saved.ABSpeedTestOn = speeds.IsABTest;
        Saved.ABLifesTestOn = lives.IsABTest;
        // With the test off, NumberLifes keeps its last value, so read it together with
        // ABLifesTestOn.
        if (lives.IsABTest)
        {
            Saved.NumberLifes = lives.Lifes;
        }

        CreateDataSpeed(configuration);
        // The lives test wins: with both tests on, its name is kept; with neither on, the name is
        // "Default".
        Saved.ABName = lives.IsABTest ? lives.ABName : speeds.IsABTest ? speeds.ABName : NoTest;
    }

    // What the reply leaves out keeps its saved value.
    private static void AdoptTests(BackendReply reply)
    {
        if (reply.HasErrors)
        {
            return;
        }

        ScriptData data = reply.ScriptData ?? new ScriptData();
        // Null means that the reply left the field out, which is not the same as false; the
        // fallbacks below depend on the difference.
        bool? isTest = data.GetBoolean("ABTest");
        bool? isSpeedTest = data.GetBoolean("ABSpeedTestOn");
        bool? isLevelTest = data.GetBoolean("ABLevelTestOn");
        string? name = data.GetString("ABName");
        if (isSpeedTest == true)
        {
            // Only the rows are taken from this property; its own ABName and IsABTest are not
            // read.
            FetchProperty<ModelSpeedData>("SpeedMetaABTeste", UpdateDataSpeed);
        }

        if (isLevelTest == true)
        {
            FetchProperty<ModelLevelData>("ABTestLevels", levels =>
            {
                Logger.Info($"[ABTest] Level data so far: {FieldMapper.ToJson(Saved.LevelData.Value)}");
                Saved.LevelData = levels;
            });
        }

        Saved.ABTestCode = data.GetInt("ABTestCode") ?? Saved.ABTestCode.Value;
        // The name follows ABTest: true without a name keeps the saved one, while false or a
        // missing ABTest sets "Default".
        Saved.ABName = isTest == true ? name ?? Saved.ABName.Value : NoTest;
        Saved.ABLevelTestOn = isLevelTest ?? Saved.ABLevelTestOn.Value;
        Saved.ABSpeedTestOn = isSpeedTest ?? Saved.ABSpeedTestOn.Value;
        Logger.Info($"[ABTest] AB test is {isTest}, AB name {name}");
    }

    private static void FetchProperty<T>(string code, Action<T> adopt)
        where T : class, new() => new GetPropertyRequest(code).Send(reply => Parse(code, reply.Property, adopt));

    private static void Parse<T>(string code, ScriptData? json, Action<T> adopt)
        where T : class, new()
    {
        // A reply without the property changes nothing and logs nothing; only unreadable JSON is
        // logged as an error.
        if (json == null)
        {
            return;
        }

        if (FieldMapper.TryFromJson(json.JSON, out T? value, out string error))
        {
            adopt(value);
        }
        else
        {
            Logger.Error($"[LoadGameConfiguration] \"{code}\" cannot be read, the old values stay: {error}");
        }
    }
}
