namespace Zimbler.Data;

/// <summary>What the backend last said about this player's A/B tests.</summary>
[Version(0, 0, 5)]
public sealed class GameConfigurationData : File<GameConfigurationData>
{
    [Saved, Version(0, 0, 1)] public Variable<bool> ABLifesTestOn = false;
    [Saved, Version(0, 0, 1)] public Variable<bool> ABSpeedTestOn = false;
    [Saved, Version(0, 0, 1)] public Variable<bool> ABLevelTestOn = false;
    [Saved, Version(0, 0, 1)] public Variable<int> ABTestCode = 0;
    [Saved, Version(0, 0, 1)] public Variable<int> NumberLifes = 0;
    [Saved, Version(0, 0, 1)] public Variable<string> ABName = "";

    // These two records have no saved fields: what they hold lasts for one run.
    [Saved, Version(0, 0, 1)] public Variable<GameData> ABGameData = new GameData();
    [Saved, Version(0, 0, 1)] public Variable<ModelLevelData> LevelData = new ModelLevelData();

    static GameConfigurationData() => World.OnReset(() => ADsInfoData = null);

    public GameConfigurationData()
        : base("sav_gcd") => Providers.AddRange([SaveKeys.LocalCopy(SaveKeys.Configuration), new GameSparksBlob()]);

    /// <summary>The advert settings; nothing until they have arrived in this run.</summary>
    public static AD_Info[]? ADsInfoData { get; set; }

    public AD_Info? GetAdInfoData(string id) => ADsInfoData?.FirstOrDefault(info => info?.id == id);

    /// <summary>Where the level test loads a level from, if it replaces that level.</summary>
    public LevelBundleData? GetBundleData(string levelName) => LevelData.Value.levels?.FirstOrDefault(level => level?.id == levelName);
}
