namespace Zimbler.Lifecycle;

// The player turns to another window, minimises this one, or comes back.
public sealed partial class GameController
{
    private float m_TimePlayedOnLastMinimize;
    private DateTime m_SystemTime;
    private bool m_Paused;
    private bool m_SessionEnded;

    /// <summary>The focus is gone, and no pause has answered that yet.</summary>
    private bool m_Unattended;

    public delegate void PauseDelegate(bool paused);

    /// <summary>The window was minimised, or is back.</summary>
    public event PauseDelegate? PauseCallback;

    public int RunCount { get; set; }

    /// <summary>Holds until the window is next restored.</summary>
    public bool SkipsPauseOnNextResume { get; private set; }

    /// <summary>The hero runs, and nothing lies over the level's HUD.</summary>
    public bool CanPause => m_IsRunActive && HudIsInFront;

    /// <summary>The lives must not be asked for before the boot has woken them.</summary>
    private LivesManager? Lives => state != State.Null ? LivesManager.Instance : null;

    public void SkipPauseOnNextResume(bool skip) => SkipsPauseOnNextResume = skip;

    public void ApplicationPauseCallback(bool paused)
    {
        if (paused)
        {
            m_SystemTime = Time.LocalNow;
            return;
        }

        RunCount = 0;
        Logger.Info($"[pause] System Resume Delay = {(Time.LocalNow - m_SystemTime).TotalMinutes:0.#} Minutes");
    }

    protected override void OnFocusChanged(bool focused)
    {
        m_Unattended = !focused;
        if (focused)
        {
            m_SessionEnded = false;
            LocalNotification.CancelAllNotification();
            KestraneMetrics.LogEventWithParameters("SessionStart", new() { ["FirstLaunch"] = "false", ["Boot"] = "false" });
            return;
        }

        EndSession();
        PauseIfUnattended();
    }

    protected override void OnPauseChanged(bool paused)
    {
        Logger.Info($"[pause] OnApplicationPause {paused}");
        if (!paused)
        {
            ServerTimeCheck.GetServerTime();
            SkipsPauseOnNextResume = false;
        }

        if (paused == m_Paused)
        {
            return;
        }

        Logger.Info("[pause] OnApplicationPuase - pause flip passed");
        m_Paused = paused;
        if (PauseCallback != null)
        {
            Logger.Info("[pause] OnApplicationPause - pause callback found");
            PauseCallback(paused);
        }
    }

    /// <summary>A window may be closed without losing the focus first, or long after that.</summary>
    private void EndSession()
    {
        int seconds = AddPlayTime();
        if (!m_SessionEnded)
        {
            m_SessionEnded = true;
            SetPushNotifications();
            LogSessionEnd(seconds);
        }
    }

    /// <summary>A window runs on without the focus, and the hero would fall. In the descent or a rebuild the pause waits for the HUD.</summary>
    private void PauseIfUnattended()
    {
        if (m_Unattended && CanPause)
        {
            m_Unattended = false;
            PausePopup.Open();
        }
    }

    /// <summary>Answers the seconds that it added. They are the game's, so a pause does not count.</summary>
    private int AddPlayTime()
    {
        int seconds = Maths.RoundToInt(Time.Now - m_TimePlayedOnLastMinimize);
        Settings.Instance.TimePlayedInSeconds += seconds;
        m_TimePlayedOnLastMinimize = Time.Now;
        return seconds;
    }

    private void LogSessionEnd(int seconds) => KestraneMetrics.LogEventWithParameters("SessionEnd", new()
    {
        ["GameState"] = $"{state}",
        ["RunsTotal"] = Text(m_LevelsStartedInCurrentSession),
        ["LevelCompletesTotal"] = Text(m_LevelsCompletedInCurrentSession),
        ["CurrencyA"] = Text(Wallet.CurrencyCoins),
        ["CurrencyB"] = Text(LevelManager.Instance.PlayersTotalZimbleBeans),
        ["CurrencyPremium"] = Text(Wallet.CurrencyGems),
        ["LivesRemaining"] = Lives is { } lives ? Text(lives.NumberOfLives) : "N/A",
        ["SessionLengthRaw"] = Text(seconds),
    });
}
