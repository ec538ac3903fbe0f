/*
 * Forwards each call to the one PreferenceStore behind Store, which holds the values and the
 * unsaved state.
 */
namespace Engine;

/// <summary>Small values that outlive a run. They are written on <see cref="Save"/> and when the world ends.</summary>
public static class Preferences
{
    /// <summary>
    /// Looked up on every use, because a world reset saves and forgets the open stores; a kept
    /// reference would miss later SaveAll calls.
    /// </summary>
    public static PreferenceStore Store => PreferenceStore.Open("preferences.json");

    public static bool HasKey(string key) => Store.HasKey(key);

    /// <summary>
    /// A key of another kind gives the fallback too: after SetFloat("a", 1), GetInt("a", 5) is 5.
    /// </summary>
    public static int GetInt(string key, int fallback = 0) => Store.GetInt(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Store.GetFloat(key, fallback);

    public static string GetString(string key, string fallback = "") => Store.GetString(key, fallback);

    public static void SetInt(string key, int value) => Store.SetInt(key, value);

    public static void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public static void SetString(string key, string value) => Store.SetString(key, value);

    public static void DeleteKey(string key) => Store.DeleteKey(key);

    public static void DeleteAll() => Store.DeleteAll();

    public static void Save() => Store.Save();
}
