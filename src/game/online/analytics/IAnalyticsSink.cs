namespace Zimbler.Online;

/// <summary>Where one analytics module sends what it accepts.</summary>
public interface IAnalyticsSink
{
    /// <summary>The key is a credential; never log it.</summary>
    void StartSession(string key);

    void SetSessionProperties(IReadOnlyDictionary<string, string> properties);

    void SetUserId(string userId);

    void LogEvent(string name, IReadOnlyDictionary<string, string> parameters);
}
