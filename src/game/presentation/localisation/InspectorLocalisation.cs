namespace Zimbler.Presentation;

/// <summary>How authored data holds a text key: by name, so that keys can be added anywhere in the enumeration.</summary>
public struct InspectorLocalisation
{
    [Authored] private string? m_LocalisationEnum;

    public InspectorLocalisation(LocalisationEnum key) => LocalisationEnum = key;

    /// <summary>The key as it was written; null when none was.</summary>
    public readonly string? Key => m_LocalisationEnum;

    /// <summary>A name that is no key is logged, and reads as a value whose text is the missing-text form.</summary>
    public LocalisationEnum LocalisationEnum
    {
        readonly get => LocalisationManager.FindKey(m_LocalisationEnum) ?? (string.IsNullOrEmpty(m_LocalisationEnum) ? default : Unknown());
        set => m_LocalisationEnum = value.ToString();
    }

    public readonly string LocalisedText => LocalisationManager.Instance.GetLocalisation(m_LocalisationEnum);

    private readonly LocalisationEnum Unknown()
    {
        Logger.WarningOnce($"[InspectorLocalisation] There is no text key '{m_LocalisationEnum}'.");
        return (LocalisationEnum)(-1);
    }
}
