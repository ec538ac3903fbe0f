namespace Zimbler.Loading;

/// <summary>Stops the boot for good when the backend no longer accepts this version. Without an answer the game may run.</summary>
public sealed class CheckForUpdate(UpdatePopup updatePopup, params int[] dependencies)
    : Job(InitialJobIDs.CheckForUpdate, LocalisationEnum.ContactingServer, dependencies)
{
    public override float Weight => 0.1f;

    /// <summary>Compares the first three parts one by one. A part that is missing or no number is 0.</summary>
    public static bool IsOlder(string? version, string? than) => PartsOf(version).CompareTo(PartsOf(than)) < 0;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        bool available = Backend.Client.Available;
        yield return Wait.NextFrame;

        GameSparksManager? manager = available && GameSparksController.Instance != null ? GameSparksController.Instance.GameSparksManager : null;
        if (manager is { HasSignedIn: false })
        {
            yield return Wait.For(manager.SignInDevice());
        }

        GameConfig? config = Read(manager?.authenticationData?.ScriptData?.GetObject("configData"));
        if (config != null && IsOlder(BuildTool.BuildInfo.AppInfo.VersionId, than: config.Android_MinimumClientVersion))
        {
            updatePopup.SceneObject.SetActive(true);
            updatePopup.InitialSetup(config.UpdateLink_Android);
            yield break;
        }

        CompleteJob();
    }

    private static (long, long, long) PartsOf(string? version)
    {
        string[] parts = (version ?? "").Split('.');
        return (Part(0), Part(1), Part(2));

        long Part(int index) => long.TryParse(parts.ElementAtOrDefault(index), out long part) ? part : 0;
    }

    private static GameConfig? Read(ScriptData? configData)
    {
        if (configData == null)
        {
            return null;
        }

        string? error = configData.GetString("error");
        if (string.IsNullOrEmpty(error) && FieldMapper.TryFromJson(configData.JSON, out GameConfig? config, out error))
        {
            return config;
        }

        Logger.Error($"[CheckForUpdate] Error with config data: {error}");
        return null;
    }

    /// <summary>The "configData" of a sign-in reply. This game goes by the two entries for Android.</summary>
    public sealed class GameConfig
    {
        public bool ActiveConfig;
        public string? MinimumClientVersion;
        public string? iOS_MinimumClientVersion;
        public string? Android_MinimumClientVersion;
        public string? PC_MinimumClientVersion;
        public string? UpdateLink_iOS;
        public string? UpdateLink_Android;
    }
}
