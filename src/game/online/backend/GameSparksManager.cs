namespace Zimbler.Online;

/// <summary>Signs the device in, keeps the last sign-in reply and finds the backend's modules on its object.</summary>
public sealed class GameSparksManager : Component
{
    private readonly Dictionary<Type, Component> m_Submodules = [];

    [Authored] private int m_MatchmakingVersion;
    [Authored] private bool m_VerboseLogs;

    public int MatchmakingVersion => m_MatchmakingVersion;

    public RealtimeSessionInfo? SessionInfo { get; set; }

    public IRealtimeSession? RealtimeSession { get; set; }

    /// <summary>The newest successful sign-in reply. Nothing while there was none, even if the backend kept a sign-in.</summary>
    public BackendReply? authenticationData
    {
        get;
        set
        {
            // Not what it says: a reply can carry the sign-in token.
            field = value;
            Log("Set new authentication data.");
        }
    }

    /// <summary>Somebody is signed in, and the reply that said so is at hand.</summary>
    public bool HasSignedIn => Backend.Client.Authenticated && authenticationData != null;

    /// <summary><see cref="AuthenticateWithDevice"/> as steps that end with the answer, good or bad.</summary>
    public IEnumerator<Wait> SignInDevice()
    {
        bool answered = false;
        AuthenticateWithDevice(_ => answered = true);
        yield return Wait.Until(() => answered);
    }

    public void AuthenticateWithDevice(Action<bool>? callback)
    {
        Log("Sending DeviceAuthenticationRequest Request to GameSparks");
        new DeviceAuthenticationRequest(new ScriptData().Add("Version", BuildTool.BuildInfo.AppInfo.VersionId)).Send(reply =>
        {
            if (reply.HasErrors)
            {
                LogError("Authentication Error: " + reply.Errors);
            }
            else
            {
                authenticationData = reply;
            }

            callback?.Invoke(!reply.HasErrors);
        });
    }

    public T? GetModule<T>() where T : Component
    {
        Component? module = m_Submodules.GetValueOrDefault(typeof(T));
        if (module == null && (module = GetComponent<T>()) != null)
        {
            m_Submodules[typeof(T)] = module;
        }

        return (T?)module;
    }

    public void Log(string message)
    {
        if (m_VerboseLogs)
        {
            Logger.Info("[GameSparksManager] " + message);
        }
    }

    public void LogWarning(string message)
    {
        if (m_VerboseLogs)
        {
            Logger.Warning("[GameSparksManager] " + message);
        }
    }

    public void LogError(string message) => Logger.Error("[GameSparksManager] " + message);
}
