namespace Zimbler.Online;

/// <summary>What a phone carrier's build of the game would be told. This build has no carrier.</summary>
public sealed class OlvenzaSDKHelper : SceneSingleton<OlvenzaSDKHelper>
{
    public string debugOperator = "";
    public eAudioSetting debugAudioOverride = eAudioSetting.GameSettings;
    public bool debugAudioOverrideEnabled;

    public enum eAudioSetting
    {
        Off,
        On,
        GameSettings,
        Unknown,
    }

    public eAudioSetting AudioSetting
    {
        get => field == eAudioSetting.Unknown ? eAudioSetting.GameSettings : field;
        set;
    } = eAudioSetting.Unknown;

    public string GetOperator() => Operators.None;

    /// <summary>The names of the carriers.</summary>
    public static class Operators
    {
        public const string None = "None";
        public const string Evaluation = "Evaluation";
        public const string ChinaMobile = "ChinaMobile";
        public const string ChinaTelecom = "ChinaTelecom";
        public const string ChinaUnicom = "ChinaUnicom";
    }
}
