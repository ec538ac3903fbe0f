/*
 * The constructor merges the word files of all folders into one dictionary; records and palettes
 * are searched when asked for. The first match wins throughout, so the order of folders and themes
 * decides which definition hides another. FindWord and FindRecord answer null for an unknown name,
 * while GetRecord, GetPalette and, through GetRecord, Describe throw a ContentException.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zimbler.Level;

/// <summary>
/// All that one course can name: words, records, templates and palettes. Its own folder is asked first, then those of its
/// themes, then that of all levels.
/// </summary>
internal sealed class Vocabulary
{
    private readonly string[] m_Folders;
    private readonly Dictionary<string, Word> m_Words = [];
    private readonly DetailDescriptorBase[] m_Records;

    public Vocabulary(string ownFolder, List<ThemeAsset> themes)
    {
        // A theme's folder is its path up to and including the last slash: "a/b/c.json" gives
        // "a/b/".
        m_Folders = [ownFolder + '/', .. themes.Select(theme => theme.Path[..(theme.Path.LastIndexOf('/') + 1)]), CourseFormat.Folder];
        m_Records = [.. themes.SelectMany(theme => theme.Records)];
        foreach (string folder in m_Folders)
        {
            // Starts empty for each folder: a word twice in one folder is an error, but the same
            // word in a later folder is quietly hidden.
            Dictionary<string, string> filesByWord = [];
            foreach (string file in Content.Files.Where(file => file.StartsWith(folder + "words/", StringComparison.Ordinal)))
            {
                ReadWords(file, filesByWord);
            }
        }
    }

    public Word? FindWord(string name) => m_Words.GetValueOrDefault(name);

    /// <summary>
    /// An item with an identifier is matched by that alone; its name counts only when the
    /// identifier is empty.
    /// </summary>
    public DetailDescriptorBase? FindRecord(AutoDecorationItem item) =>
        Array.Find(m_Records, record => item.m_ReferenceGUID == "" ? record.m_ObjectName == item.m_ReferencedTypeName : record.Identifier == item.m_ReferenceGUID);

    public DetailDescriptorBase GetRecord(string name) =>
        Array.Find(m_Records, record => record.m_ObjectName == name) ?? throw new ContentException($"neither a word nor a record of the theme is called '{name}'");

    /// <summary>The thing that a name without a definition stands for: a template if it is a path, or else a record. A pickup floats.</summary>
    public JsonObject Describe(string name) => name switch
    {
        ['.', '/', .. var own] => new() { ["template"] = m_Folders[0] + own },
        _ when name.Contains('/') => new() { ["template"] = name },
        _ when GetRecord(name) is CollectableDetails pickup => new() { ["record"] = name, ["position"] = CourseWriter.Numbers(Vector3.UnitY * pickup.RowHeightOffset) },
        _ => new() { ["record"] = name },
    };

    /// <summary>
    /// The bare name comes last, so a full path works too. The search is lazy and loads nothing
    /// after the first palette found.
    /// </summary>
    public AutoDecorationPalette GetPalette(string name) =>
        m_Folders.Select(folder => $"{folder}palettes/{name}").Append(name).Select(Content.Load<AutoDecorationPalette>).FirstOrDefault(palette => palette != null)
        ?? throw new ContentException($"there is no palette '{name}'");

    private void ReadWords(string file, Dictionary<string, string> filesByWord)
    {
        // Stays empty until an entry is reached, so an error in the file as a whole names no word.
        string word = "";
        try
        {
            foreach (JsonProperty entry in JsonElement.Parse(Content.LoadText(file) ?? "", Content.JsonOptions).EnumerateObject())
            {
                word = $"'{entry.Name}': ";
                ContentException.Unless(filesByWord.TryAdd(entry.Name, file), $"this word is also in {filesByWord[entry.Name]}");
                // TryAdd keeps the definition of an earlier folder. The new Word is built all the
                // same, so mistakes in a hidden definition are still reported.
                m_Words.TryAdd(entry.Name, new Word(JsonObject.Create(entry.Value) ?? []));
            }
        }
        catch (Exception exception) when (exception is ContentException or JsonException or InvalidOperationException)
        {
            // The first error ends this file: words before it stay, those after it are not read,
            // and the other files go on.
            Content.Report(file, word + exception.Message);
        }
    }
}
