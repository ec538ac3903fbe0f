using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Whole numbers, floats and texts by key, kept in one file of the data folder. A key holds one value of one kind.</summary>
public sealed class PreferenceStore
{
    private static readonly JsonSerializerOptions s_Format = new()
    {
        WriteIndented = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private static readonly Dictionary<string, PreferenceStore> s_Open = [];

    private readonly string m_Path;
    private readonly Dictionary<string, Entry> m_Entries = [];
    private bool m_Changed;

    // What could not be read is put aside before anything is written in its place, which Windows refuses while somebody has it open.
    private bool m_IsInTheWay;

    static PreferenceStore() => World.OnReset(() =>
    {
        SaveAll();
        s_Open.Clear();
    });

    private PreferenceStore(string path)
    {
        m_Path = path;
        string text = DataFolder.ReadText(path) ?? (DataFolder.Exists(path) ? "" : "{}");
        try
        {
            m_Entries = JsonSerializer.Deserialize<Dictionary<string, Entry>>(text, s_Format) ?? [];
        }
        catch (JsonException exception)
        {
            Logger.Warning($"[Preferences] \"{path}\" is damaged, starting afresh: {JsonErrors.Describe(exception, text)}");
            PutAside();
        }
    }

    /// <summary>The one store of that file. What is unsaved when the world ends is written then.</summary>
    public static PreferenceStore Open(string path) => s_Open.GetValueOrDefault(path) ?? (s_Open[path] = new PreferenceStore(path));

    public static void SaveAll()
    {
        foreach (PreferenceStore store in s_Open.Values)
        {
            store.Save();
        }
    }

    public bool HasKey(string key) => m_Entries.ContainsKey(key);

    public int GetInt(string key, int fallback = 0) => m_Entries.GetValueOrDefault(key).Int ?? fallback;

    public float GetFloat(string key, float fallback = 0) => m_Entries.GetValueOrDefault(key).Float ?? fallback;

    public string GetString(string key, string fallback = "") => m_Entries.GetValueOrDefault(key).Text ?? fallback;

    public void SetInt(string key, int value) => Set(key, new Entry { Int = value });

    public void SetFloat(string key, float value) => Set(key, new Entry { Float = value });

    public void SetString(string key, string value) => Set(key, new Entry { Text = value });

    public void DeleteKey(string key) => m_Changed |= m_Entries.Remove(key);

    public void DeleteAll()
    {
        m_Changed |= m_Entries.Count > 0;
        m_Entries.Clear();
    }

    /// <summary>Writes the file if anything has changed.</summary>
    public void Save()
    {
        if (m_IsInTheWay)
        {
            PutAside();
        }

        m_Changed = m_Changed && (m_IsInTheWay || !DataFolder.Replace(m_Path, JsonSerializer.Serialize(m_Entries, s_Format)));
    }

    private void PutAside() => m_IsInTheWay = !DataFolder.Move(m_Path, m_Path + ".damaged");

    private void Set(string key, Entry entry)
    {
        m_Changed |= m_Entries.GetValueOrDefault(key) != entry;
        m_Entries[key] = entry;
    }

    private readonly record struct Entry(int? Int, float? Float, string? Text);
}
