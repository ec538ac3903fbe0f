namespace Zimbler.Presentation;

/// <summary>Holds the texts of one language and looks them up by key. A look-up never fails: it says what is missing.</summary>
public sealed class LocalisationManager : Singleton<LocalisationManager>
{
    [Authored] private bool m_Debug;
    [Authored] private LanguageEnum m_FallbackLanguage = LanguageEnum.en;
    [Authored] private bool m_ForceFallbackLanguage;

    private Dictionary<string, string>? m_TextList;

    public delegate void LocalisationManagerCallback();

    /// <summary>The code last asked for, whether or not it has a file.</summary>
    public string CurrentLanguage { get; private set; } = "";

    public string LetterListExtention { get; set; } = "";

    /// <summary>Called after every attempt to load a language.</summary>
    public LocalisationManagerCallback? LoadLanguageCallback { get; set; }

    /// <summary>Every kind of Portuguese gets the Brazilian texts, every other locale the English ones.</summary>
    public static LanguageEnum ConvertFromSystemLanguage(string locale) =>
        locale.Split('_', '-')[0] == "pt" ? LanguageEnum.pt_br : LanguageEnum.en;

    /// <summary>The key of exactly that name, or null.</summary>
    public static LocalisationEnum? FindKey(string? name) =>
        name != null && Enum.IsDefined(typeof(LocalisationEnum), name) ? Enum.Parse<LocalisationEnum>(name) : null;

    public void FindLanguage()
    {
        LoadLocalisation(GetLocalisationAs2CharCode());
        if (m_TextList == null)
        {
            LoadLocalisation(m_FallbackLanguage.ToString());
        }
    }

    public string GetLocalisationAs2CharCode()
    {
        if (m_ForceFallbackLanguage)
        {
            return m_FallbackLanguage.ToString();
        }
        var locale = QzUtils.GetLanguageCode();
        var code = ConvertFromSystemLanguage(locale).ToString();
        Arbiscope.RegisterForRun(() =>
        {
            Arbiscope.ApplicationData(0, "Device Language = " + locale);
            Arbiscope.ApplicationData(0, "Game Language = " + code);
        });
        return code;
    }

    public void LoadLocalisation(string language)
    {
        if (m_TextList != null && language == CurrentLanguage)
        {
            return;
        }
        CurrentLanguage = language;
        m_TextList = TextFiles.LoadLanguage(language);
        LoadLanguageCallback?.Invoke();
    }

    /// <summary>Replaces texts that exist with those that <paramref name="data"/> holds under the current language.</summary>
    public void LoadLocalisationDelta(Dictionary<string, object?>? data, bool changesOccurred = true)
    {
        if (m_TextList == null || data?.GetValueOrDefault(CurrentLanguage) is not Dictionary<string, object?> texts)
        {
            return;
        }
        foreach (var (key, text) in texts.Where(text => m_TextList.ContainsKey(text.Key)))
        {
            m_TextList[key] = text as string ?? "";
        }
    }

    public void PurgeLocalisation() => m_TextList = null;

    public bool HasLocalisation(string? id) => id != null && m_TextList != null && m_TextList.ContainsKey(id);

    public string GetLocalisation(string? id)
    {
        if (id == null)
        {
            return "TEXT IS NULL";
        }
        if (m_TextList == null || !m_TextList.TryGetValue(id, out var text))
        {
            return $"MISSING TEXT - {id}";
        }
        return m_Debug ? $"[{text}]" : text;
    }

    public string GetLocalisation(LocalisationEnum id) => GetLocalisation(Enum.GetName(id) ?? id.ToString());

    public string GetLocalisation(LocalisationEnum id, params string[] formatArgs)
    {
        var text = GetLocalisation(id);
        try
        {
            return string.Format(text, formatArgs);
        }
        catch (FormatException)
        {
            Logger.ErrorOnce($"[LocalisationManager] The text {id} does not fit {formatArgs.Length} arguments.");
            return text;
        }
    }

    public string GetLocalisationComponent(string? id) => GetLocalisation(id);

    public string GetLocalisationPlural(string id, int amount) => GetLocalisation(amount == 1 ? id : id + "s");

    /// <summary>The numbered keys from <paramref name="start"/> on, up to the first number that has none.</summary>
    public LocalisationEnum[]? GetLocalisationSequence(string keyBase, int start, int end)
    {
        if (end < start)
        {
            Logger.Error("End value must be greater than or equal to start.");
            return null;
        }
        var keys = new List<LocalisationEnum>();
        for (var number = start; number <= end && FindKey(keyBase + number) is { } key; number++)
        {
            keys.Add(key);
        }
        return [.. keys];
    }

    public string[] FindLocalisationWithName(string substring) =>
        m_TextList == null ? [] : [.. m_TextList.Keys.Where(key => key.Contains(substring))];

    protected override void Initialize()
    {
        PurgeLocalisation();
        FindLanguage();
    }
}
