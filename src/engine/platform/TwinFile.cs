using System.Text;

namespace Engine;

/// <summary>A short text that other files depend on. It is sealed and kept twice, the second time below "spare/".</summary>
/// <param name="owner">A text that was written for another owner, or at another path, counts as damaged.</param>
public sealed class TwinFile(IDataFolder folder, string path, string owner = "")
{
    private readonly string[] m_Places = [path, "spare/" + path];
    private readonly string m_Subject = $"{path} {owner}";

    /// <summary>The first intact text, which then mends the other place. Null when there is none.</summary>
    public string? Read()
    {
        string?[] texts = Array.ConvertAll(m_Places, ReadAt);
        string? intact = texts[0] ?? texts[1];
        if (intact != null && Array.IndexOf(texts, null) is >= 0 and var damaged)
        {
            Logger.Warning($"[TwinFile] \"{m_Places[damaged]}\" is missing or damaged, and is restored from its twin.");
            WriteAt(m_Places[damaged], intact);
        }

        return intact;
    }

    public bool Write(string text) => Array.TrueForAll(m_Places, place => WriteAt(place, text));

    /// <summary>For a key that is made once. What is left of a lost one is kept, as "*.damaged".</summary>
    public string ReadOrMake(Func<string> make)
    {
        if (Read() is { } kept)
        {
            return kept;
        }

        string fresh = make();
        foreach (string place in m_Places)
        {
            if (DataFolder.Ask(folder, "look for", place, door => door.Exists(place)))
            {
                Logger.Warning($"[TwinFile] \"{place}\" is damaged and has no intact twin; a new one is made.");
            }

            WriteAt(place, fresh, backupPath: place + ".damaged");
        }

        return fresh;
    }

    private string? ReadAt(string place) =>
        Seal.Open(m_Subject, Encoding.UTF8.GetString(DataFolder.Ask(folder, "read", place, door => door.Read(place)) ?? []));

    private bool WriteAt(string place, string text, string? backupPath = null) =>
        DataFolder.Change(folder, "write", place, door => door.Replace(place, Encoding.UTF8.GetBytes(Seal.Add(m_Subject, text)), backupPath));
}
