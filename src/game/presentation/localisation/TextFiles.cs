using System.Text.Json;

namespace Zimbler.Presentation;

/// <summary>Makes the table of a language from the files in "texts", where the languages stand side by side.</summary>
public static class TextFiles
{
    private const string Folder = "texts/";

    /// <summary>The languages in the order of their columns.</summary>
    public static LanguageEnum[] Languages { get; } = [LanguageEnum.en, LanguageEnum.pt_br];

    /// <summary>Null when the game has no such language. A resource of that name takes the place of the column.</summary>
    public static Dictionary<string, string>? LoadLanguage(string code)
    {
        if (Resources.LoadText(code) is { } whole)
        {
            return Parse(Resources.Folder + code, whole)?.ToDictionary(text => text.Key, text => $"{text.Value}");
        }

        var column = Array.FindIndex(Languages, language => $"{language}" == code);
        if (column < 0)
        {
            return null;
        }

        var table = new Dictionary<string, string>();
        foreach (var (_, key, texts) in ReadAll().Where(entry => column < entry.Texts.Length))
        {
            table[key] = texts[column];
        }
        return table;
    }

    /// <summary>Every key with its texts, one for each language if nothing was forgotten.</summary>
    public static IEnumerable<(string File, string Key, string[] Texts)> ReadAll() =>
        from file in Content.Files.Where(file => file.StartsWith(Folder, StringComparison.Ordinal) && Path.GetExtension(file) == ".json").Order()
        let name = Path.ChangeExtension(file, null)
        from entry in Parse(name, Content.LoadText(file)!) ?? []
        select (name, entry.Key, (entry.Value as List<object?> ?? [entry.Value]).Select(text => $"{text}").ToArray());

    private static Dictionary<string, object?>? Parse(string file, string json)
    {
        try
        {
            return JsonDictionary.Parse(json) as Dictionary<string, object?> ?? throw new JsonException("It must hold one object.");
        }
        catch (JsonException error)
        {
            Logger.ErrorOnce($"[TextFiles] {file}: {error.Message}");
            return null;
        }
    }
}
