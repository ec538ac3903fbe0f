namespace Zimbler.Data;

/// <summary>A preferences store that can be handed to code, with doubles, longs and bools besides the three native kinds.</summary>
public interface IPlayerPrefsAdaptor
{
    bool HasKey(string key);

    void DeleteKey(string key);

    void DeleteAll();

    void Save();

    void SetString(string key, string value);

    string GetString(string key, string fallback = "");

    void SetInt(string key, int value);

    int GetInt(string key, int fallback = 0);

    void SetFloat(string key, float value);

    float GetFloat(string key, float fallback = 0);

    void SetDouble(string key, double value);

    double GetDouble(string key, double fallback = 0);

    void SetLong(string key, long value);

    long GetLong(string key, long fallback = 0);

    void SetBool(string key, bool value);

    bool GetBool(string key, bool fallback = false);
}
