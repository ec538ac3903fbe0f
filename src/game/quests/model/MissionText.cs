namespace Zimbler.Quests;

/// <summary>
/// The wording of a task: a text, the values for its numbered places, and what stands in its named ones. A task names one thing at
/// most: "{Enemy}" is its icon and "{EnemyName}" its name.
/// </summary>
public sealed class MissionText(LocalisationEnum? key, params object[] values)
{
    private string m_Place = "";
    private string m_Picture = "";
    private string m_Name = "";

    public static MissionText None => new(null);

    public MissionText Showing(string place, object icon, string name = "")
    {
        (m_Place, m_Picture, m_Name) = (place, $"<sprite name=\"QuestIcon_{icon}\">", name);
        return this;
    }

    /// <summary>For a task that takes any thing of its sort: a word stands in place of icon and name.</summary>
    public MissionText Saying(string place, string word)
    {
        (m_Place, m_Picture, m_Name) = (place, "", word);
        return this;
    }

    public string Worded(bool withIcon)
    {
        if (key == null)
        {
            return "";
        }

        string text = Texts.Of(key.Value).Replace($"{{{m_Place}}}", withIcon ? m_Picture : "").Replace($"{{{m_Place}Name}}", m_Name);
        try
        {
            return string.Format(text, values).TrimEnd();
        }
        catch (FormatException)
        {
            Logger.ErrorOnce($"[MissionText] The text {key} has a place that its task does not fill.");
            return text;
        }
    }

    /// <summary>Puts a clause before a sentence, which then goes on in lower case.</summary>
    public static string Preceded(string clause, string text) => $"{clause} {(text.Length > 1 ? char.ToLowerInvariant(text[0]) + text[1..] : text)}";
}
