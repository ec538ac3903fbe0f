namespace Zimbler.Data;

public sealed partial class Settings
{
    public const int MIN_MEMORY_SIZE_MEDIUM = 3072;
    public const int MIN_MEMORY_SIZE_HIGH = 6144;

    public bool IsLowQuality => m_QualitySettings == QUALITY_LOW;

    private bool IsFirstBoot => BootCount < 2;

    /// <summary>Notes the time and applies language and quality. Called once a boot, after <see cref="BootCount"/> was raised.</summary>
    public void OnBoot()
    {
        m_LastTimeBooted = m_TimeBooted;
        Set(ref m_TimeBooted, Time.UtcNow.Ticks);

        if ((LanguageEnum)m_CurrentLanguage.Value is not (LanguageEnum.en or LanguageEnum.pt_br))
        {
            m_CurrentLanguage = (int)LanguageEnum.pt_br;
        }
        else if (IsFirstBoot)
        {
            m_CurrentLanguage = (int)LocalisationManager.ConvertFromSystemLanguage(Device.Locale);
        }

        LocalisationManager.Instance.LoadLocalisation(((LanguageEnum)m_CurrentLanguage.Value).ToString());
        DetectPerformance();
    }

    /// <summary>Applies the saved quality, which the first boot guesses from the machine's memory.</summary>
    public void DetectPerformance()
    {
        if (IsFirstBoot)
        {
            m_QualitySettings = Device.MemoryMegabytes switch
            {
                > MIN_MEMORY_SIZE_HIGH => QUALITY_HIGH,
                > MIN_MEMORY_SIZE_MEDIUM => QUALITY_MEDIUM,
                _ => QUALITY_LOW,
            };
            KestraneMetrics.LogEventWithParameters(
                "PerformanceFirstBoot", new Dictionary<string, string> { ["Quality"] = Quality.Names[m_QualitySettings] });
        }

        Quality.Level = m_QualitySettings;
    }

    /// <summary>Stores a quality level, applies it and tells those who follow it.</summary>
    public void SetQuality(int level)
    {
        Quality.Level = level;
        m_QualitySettings = Quality.Level;
        OnQualitySettingsChange?.Invoke();
    }
}
