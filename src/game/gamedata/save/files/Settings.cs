/*
 * Stores the player's choices together with the boot count and boot times. At each boot OnBoot
 * moves m_TimeBooted into m_LastTimeBooted before stamping the new time, then settles language and
 * quality.
 */
namespace Zimbler.Data;

/// <summary>The player's choices and the boot counters.</summary>
[Version(0, 0, 5)]
public sealed partial class Settings : File<Settings>
{
    /// <summary>
    /// These numbers are saved and also index Quality.Names, so renumbering would change what
    /// existing saves mean.
    /// </summary>
    public const int QUALITY_LOW = 0;
    public const int QUALITY_MEDIUM = 1;
    public const int QUALITY_HIGH = 2;

    [Saved, Version(0, 0, 1)] public Variable<bool> UseTiltControls = false;
    [Saved, Version(0, 0, 1)] public Variable<bool> WantsNotifications = false;
    [Saved, Version(0, 0, 2)] public Variable<long> FirstPlayedDate = -1;
    [Saved, Version(0, 0, 3)] public Variable<int> TimePlayedInSeconds = 0;
    /// <summary>
    /// The first boot sees 1 here, which IsFirstBoot accepts as less than 2.
    /// </summary>
    [Saved, Version(0, 0, 4)] public Variable<int> BootCount = 0;
    [Saved, Version(0, 0, 5)] private long m_TimeBooted;
    [Saved, Version(0, 0, 5)] private long m_LastTimeBooted;
    /// <summary>
    /// The first boot replaces this by memory size: 4096 MB gives medium, 8192 gives high.
    /// </summary>
    [Saved, Version(0, 0, 3)] public Variable<int> m_QualitySettings = QUALITY_MEDIUM;
    [Saved, Version(0, 0, 3)] public Variable<int> m_CurrentLanguage = (int)LanguageEnum.pt_br;
    [Saved, Lasting, Version(0, 0, 1)] public Variable<int> m_CurrentSensibility = 1;

    public Settings()
        : base("sav03") => Providers.AddRange([SaveKeys.LocalCopy(SaveKeys.Settings), new GameSparksBlob()]);

    /// <summary>Invoked by whoever changes the quality; cameras and effects listen.</summary>
    public Action? OnQualitySettingsChange { get; set; }

    /// <summary>UTC ticks.</summary>
    public long TimeBooted => m_TimeBooted;

    /// <summary>UTC ticks of the boot before this one.</summary>
    public long LastTimeBooted => m_LastTimeBooted;
}
