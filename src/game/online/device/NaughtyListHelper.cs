namespace Zimbler.Online;

/// <summary>Finds words that a player may not put in a name. Nothing in the game uses it.</summary>
public sealed class NaughtyListHelper : SceneSingleton<NaughtyListHelper>
{
    private string[] m_NaughtyList = [];

    public IEnumerator<Wait> LoadNaughtyList()
    {
        yield return Wait.NextFrame;
        if (Resources.LoadText("NaughtyList") is { } text)
        {
            m_NaughtyList = text.Replace("\r", "").Split('\n');
        }
        else
        {
            Logger.Error("Error reading naughty list: the resource NaughtyList is missing.");
        }
    }

    public bool IsOnNaughtyList(string value) => !string.IsNullOrEmpty(CheckForNaughtyWords(value));

    /// <summary>The entry that equals the text or one of its words, ignoring case.</summary>
    public string? CheckForNaughtyWords(string value)
    {
        // Without empty words, which would match a blank line of the list and hide a real word after them.
        string[] words = value.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return words.Prepend(value.Trim())
            .Select(word => Array.Find(m_NaughtyList, entry => entry.Equals(word, StringComparison.OrdinalIgnoreCase)))
            .FirstOrDefault(match => match != null);
    }
}
