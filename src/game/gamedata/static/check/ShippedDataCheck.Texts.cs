/*
 * Checks the language files against each other and the text keys and speech lengths used by
 * records. CheckLanguages fills m_Texts, which CheckSpeech reads, so it must run first: with no
 * texts loaded, CheckSpeech has nothing to loop over and reports nothing.
 */
using System.Text.RegularExpressions;

namespace Zimbler.Data;

public sealed partial class ShippedDataCheck
{
    /// <summary>
    /// Counted in UTF-16 units, placeholders as written; 90 passes and 91 fails.
    /// </summary>
    private const int LongestSpeech = 90;

    private readonly Dictionary<LanguageEnum, Dictionary<string, object?>> m_Texts = [];

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Placeholder();

    /// <summary>
    /// Order and repetition do not matter: "{1} of {0}, {1}" gives "{0}{1}", the same as "{0}{1}".
    /// </summary>
    private static string PlaceholdersOf(object? text) =>
        string.Concat(Placeholder().Matches($"{text}").Select(match => match.Value).Distinct().Order());

    /// <summary>Every key has a text in both languages, and both take the same arguments.</summary>
    private void CheckLanguages()
    {
        foreach (var language in (LanguageEnum[])[LanguageEnum.en, LanguageEnum.pt_br])
        {
            if (JsonDictionary.ParseObject(Resources.LoadText($"{language}")) is { } texts)
            {
                m_Texts[language] = texts;
            }
            else
            {
                m_Problems.Add($"Resources/{language}: Is not a JSON object.");
            }
        }

        // A key found in only one file joins the list too, so it is reported as missing from the
        // other.
        var keys = Enum.GetNames<LocalisationEnum>().Union(m_Texts.Values.SelectMany(texts => texts.Keys)).ToList();
        foreach (var (language, texts) in m_Texts)
        {
            foreach (var key in keys)
            {
                // A value that is empty or not a string counts as missing. The comparison is with
                // the first language loaded, which is English if its file could be read.
                if (texts.GetValueOrDefault(key) is not string { Length: > 0 } text)
                {
                    m_Problems.Add($"Resources/{language}, {key}: The text is missing.");
                }
                else if (m_Texts.Values.First().TryGetValue(key, out var original) && PlaceholdersOf(original) != PlaceholdersOf(text))
                {
                    m_Problems.Add($"Resources/{language}, {key}: The placeholders differ from the English text's.");
                }
            }
        }
    }

    private static void CheckTextKey(string? key, ValidationResultBuilder result, string field = "") =>
        Require(LocalisationManager.FindKey(key) != null, result, field, $"There is no text key \"{key}\".");

    private void CheckSpeech(string? key, ValidationResultBuilder result)
    {
        foreach (var (language, texts) in m_Texts)
        {
            // An absent text has length 0 and passes here; finding it is the work of
            // CheckLanguages.
            var length = $"{texts.GetValueOrDefault(key ?? "")}".Length;
            Require(length <= LongestSpeech, result, "m_CollectionText", $"{key} is longer in {language} than a speech bubble holds.");
        }
    }
}
