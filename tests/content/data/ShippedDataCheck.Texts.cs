/*
 * Checks the text files against each other and against the keys of the build. CheckLanguages must
 * run before the other rules, because it fills m_Texts, from which CheckSpeech later takes the
 * lengths. CheckTextKey asks the LocalisationManager instead and serves records and scenes alike.
 */
using System.Text.RegularExpressions;

namespace Tests;

public sealed partial class ShippedDataCheck
{
    /// <summary>
    /// Counted in chars for each language; a text of exactly 90 still passes.
    /// </summary>
    private const int LongestSpeech = 90;

    /// <summary>
    /// The texts of a key, in the order of TextFiles.Languages.
    /// </summary>
    private readonly Dictionary<string, string[]> m_Texts = [];

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Placeholder();

    /// <summary>
    /// Sorted and without repeats, so order and number of uses do not matter: "{1} of {0}" and
    /// "{0}, {1}, {0}" both give "{0}{1}".
    /// </summary>
    private static string PlaceholdersOf(string text) =>
        string.Concat(Placeholder().Matches(text).Select(match => match.Value).Distinct().Order());

    /// <summary>Every key has a text in both languages, and both take the same arguments.</summary>
    private void CheckLanguages()
    {
        foreach (var (file, key, texts) in TextFiles.ReadAll())
        {
            m_Texts[key] = texts;
            if (texts.Length != TextFiles.Languages.Length || texts.Contains(""))
            {
                m_Problems.Add($"{file}, {key}: Needs a text for each of {string.Join(" and ", TextFiles.Languages)}.");
            }
            else if (texts.Any(text => PlaceholdersOf(text) != PlaceholdersOf(texts[0])))
            {
                m_Problems.Add($"{file}, {key}: The placeholders differ from the English text's.");
            }

            if (LocalisationManager.FindKey(key) == null)
            {
                m_Problems.Add($"{file}, {key}: The build did not find this key. It must be one word at the start of its line.");
            }
        }

        // The opposite direction: keys that the build knows but no text file holds.
        m_Problems.AddRange(Enum.GetNames<LocalisationEnum>().Except(m_Texts.Keys).Select(key => $"texts, {key}: The text is missing."));
    }

    private static void CheckTextKey(string? key, ValidationResultBuilder result, string field = "") =>
        result.Require(LocalisationManager.FindKey(key) != null, field, $"There is no text key \"{key}\".");

    private void CheckSpeech(string? key, ValidationResultBuilder result)
    {
        // An unknown key gives an empty array, so the loop does nothing.
        foreach (var (language, text) in TextFiles.Languages.Zip(m_Texts.GetValueOrDefault(key ?? "", [])))
        {
            result.Require(text.Length <= LongestSpeech, "m_CollectionText", $"{key} is longer in {language} than a speech bubble holds.");
        }
    }
}
