namespace Zimbler.Data;

public abstract partial class StaticDataManagerBase<T, REP>
{
    private const int TimeLimitMs = 10000;

    private readonly List<Action> m_PendingCallbacks = [];

    /// <summary>
    /// Asks the backend for a newer copy. However that ends, the payload is initialised and then the callback is called
    /// once; without a backend, before this returns.
    /// </summary>
    public void BeginUpdateFromGS(Action? callback)
    {
        if (callback != null)
        {
            m_PendingCallbacks.Add(callback);
        }
        UpdateDataFromGS(VersionNumber, m_CurrentData?.AppVersion ?? 0, m_CurrentData?.Timestamp ?? 0);
    }

    /// <summary>Ends a refresh: initialises the payload and answers everyone who waits.</summary>
    public virtual void InitializeManager()
    {
        Action[] steps = [Cache.Initialize, .. m_PendingCallbacks];
        m_PendingCallbacks.Clear();
        foreach (var step in steps)
        {
            try
            {
                step();
            }
            catch (Exception error)
            {
                // One caller's mistake must not leave the others waiting.
                Logger.Exception(error);
            }
        }
    }

    private void UpdateDataFromGS(int appVersion, int dataAppVersion, long dataTimestamp)
    {
        if (!Backend.Client.Available)
        {
            Logger.Info("Gamesparks not available so continuing with initialize without getting online data.");
            InitializeManager();
            return;
        }
        var key = Collection.Replace("meta.", "");
        var request = $"Collection: {key} - App Version: {appVersion} - Data Version: {dataAppVersion} - Data Timestamp: {dataTimestamp}";
        Logger.Info("[REQUEST] " + request);
        new LogEventRequest("SampleEvent")
            .With("AppVersion", appVersion)
            .With("DataAppVersion", dataAppVersion)
            .With("Collection", key)
            .Send(reply => OnReply(reply, request), OnError, TimeLimitMs);
    }

    private void OnReply(BackendReply reply, string request)
    {
        string? text = null;
        if (reply.HasErrors)
        {
            Logger.Warning("[StaticDataManagerBase] Gamespark returned with errors. " + reply.Errors);
        }
        else if (reply.ScriptData != null)
        {
            // The backend cannot store keys that start with a dollar sign.
            text = reply.ScriptData.JSON.Replace("<&dlr>", "$");
            Logger.Info($"[RESPONSE] {request} - Raw Json: {text}");
        }
        UpdateLocalData(text, InitializeManager);
    }

    private void OnError(BackendReply reply)
    {
        Logger.Warning("[StaticDataManagerBase] Error getting something back from gamesparks. " + reply.Errors);
        InitializeManager();
    }
}
