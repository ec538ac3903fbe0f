using System.Globalization;

namespace Zimbler.Data;

/// <summary>An adaptor over one store. What the store cannot hold natively is kept as text.</summary>
public abstract class PrefsAdaptor : IPlayerPrefsAdaptor
{
    protected abstract PreferenceStore Store { get; }

    public bool HasKey(string key) => Store.HasKey(key);

    public void DeleteKey(string key) => Store.DeleteKey(key);

    public void DeleteAll() => Store.DeleteAll();

    public void Save() => Store.Save();

    public void SetString(string key, string value) => Store.SetString(key, value);

    public string GetString(string key, string fallback = "") => Store.GetString(key, fallback);

    public void SetInt(string key, int value) => Store.SetInt(key, value);

    public int GetInt(string key, int fallback = 0) => Store.GetInt(key, fallback);

    public void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public float GetFloat(string key, float fallback = 0) => Store.GetFloat(key, fallback);

    public void SetDouble(string key, double value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public double GetDouble(string key, double fallback = 0) => Parse(key, fallback);

    public void SetLong(string key, long value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public long GetLong(string key, long fallback = 0) => Parse(key, fallback);

    public void SetBool(string key, bool value) => SetString(key, value.ToString());

    public bool GetBool(string key, bool fallback = false) => Parse(key, fallback);

    private T Parse<T>(string key, T fallback)
        where T : IParsable<T> => T.TryParse(GetString(key), CultureInfo.InvariantCulture, out T? value) ? value : fallback;
}
