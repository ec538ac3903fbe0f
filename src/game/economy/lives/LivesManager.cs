namespace Zimbler.Economy;

/// <summary>
/// The lives: spent by falling, and given back by the calendar, so also while the game is closed. It keeps them in the
/// progress file and never saves by itself. Times are UTC ticks. Don't touch it before saves and static data are loaded.
/// </summary>
public sealed partial class LivesManager : Singleton<LivesManager>
{
    private int m_MaxFreeLives;

    /// <summary>The number that time refills.</summary>
    public int MaxFreeLives => m_MaxFreeLives;

    public float MinutesForLife { get; set; }

    public int NumberOfLives { get => Progress.NumberOfLives; set => Progress.NumberOfLives = value; }

    public bool HasLives => NumberOfLives > 0;

    /// <summary>Whether a fall would take one now.</summary>
    public bool CanLoseOne => HasLives && !InfiniteLivesActive;

    public long TimeForNextLife { get => Progress.TimeForNextLife; set => Progress.TimeForNextLife = value; }

    /// <summary>Not above 0 while the lives are full.</summary>
    public long TimeUntilNextLife => TimeForNextLife - Now;

    /// <summary>How near the next life is, from 0 to 1; 1 while the lives are full.</summary>
    public float NextLifeProgress =>
        NumberOfLives >= m_MaxFreeLives ? 1f : Maths.Clamp01(1f - ((float)new TimeSpan(TimeUntilNextLife).TotalMinutes / MinutesForLife));

    public long InfiniteLivesStartTime { get => Progress.InfiniteLivesStartTime; set => Progress.InfiniteLivesStartTime = value; }

    /// <summary>In minutes.</summary>
    public float InfiniteLivesDuration { get => Progress.InfiniteLivesDuration; set => Progress.InfiniteLivesDuration = value; }

    public long InfiniteLivesEndTime => After(InfiniteLivesStartTime, InfiniteLivesDuration);

    public bool InfiniteLivesActive => InfiniteLivesStartTime <= Now && Now <= InfiniteLivesEndTime;

    public long InfiniteLivesTimeRemaining => InfiniteLivesEndTime - Now;

    private static GameProgress Progress => GameProgress.Instance;

    private static long Now => Time.UtcNow.Ticks;

    /// <summary>Rewards may go beyond the number that time refills.</summary>
    public void IncreaseLives(int count)
    {
        NumberOfLives += count;
        Wallet.RefreshDisplays();
    }

    /// <summary>False when there was none to spend.</summary>
    public bool SpendLife()
    {
        if (InfiniteLivesActive)
        {
            return true;
        }

        if (!HasLives)
        {
            KestraneMetrics.LogEvent("NoLivesPlay");
            return false;
        }

        NumberOfLives--;
        if (Now >= TimeForNextLife)
        {
            TimeForNextLife = After(Now, MinutesForLife);
        }

        Progress.LivesSpentSinceTeleporterUpdate = Progress.LivesSpentSinceTeleporterUpdate + 1;
        if (!HasLives)
        {
            KestraneMetrics.LogEvent("LastLifeSpent");
        }

        return true;
    }

    /// <summary>Fills the lives up, and adds the minutes to those that are still left.</summary>
    public void StartInfiniteLives(float minutes)
    {
        NumberOfLives = Math.Max(NumberOfLives, m_MaxFreeLives);
        TimeForNextLife = Now;
        if (InfiniteLivesActive)
        {
            InfiniteLivesDuration += minutes;
        }
        else
        {
            (InfiniteLivesStartTime, InfiniteLivesDuration) = (Now, minutes);
        }
    }

    protected override void Initialize()
    {
        LivesData data = GenericDataManager.Instance.LivesData;
        (m_MaxFreeLives, MinutesForLife, m_HoursForAdvertLives) = (data.MaxFreeLives, data.MinutesForLife, data.HoursForAdvertLives);

        var host = new SceneObject(nameof(LivesManager));
        host.MakePersistent();
        host.AddComponent<ControllerUpdater>().m_UpdateCallback = Regenerate;

        if (NumberOfLives < 0)
        {
            (NumberOfLives, TimeForNextLife) = (m_MaxFreeLives, Now);
        }

        Arbiscope.RegisterForRun(AddCheats);
    }

    private void AddCheats()
    {
        Arbiscope.AddFunction(-1, "Advert Lives in 1 Minute", () => AdvertLivesLastCollected = After(Now, 1 - m_HoursForAdvertLives * 60));
        Arbiscope.AddFunction(-1, "Infinite Lives", () => StartInfiniteLives(120));
        Arbiscope.AddFunction(-1, "Zero Out Lives", () => (NumberOfLives, TimeForNextLife) = (0, After(Now, MinutesForLife)));
    }

    private static long After(long time, float minutes) => Math.Max(0, time) + (long)((double)minutes * TimeSpan.TicksPerMinute);

    private void Regenerate()
    {
        if (NumberOfLives >= m_MaxFreeLives)
        {
            if (TimeForNextLife > Now)
            {
                TimeForNextLife = Now;
            }
        }
        else if (Now >= TimeForNextLife)
        {
            IncreaseLives(1);

            // Counted from when this one was due: after an absence, one comes in each frame until the time is made up.
            if (NumberOfLives < m_MaxFreeLives)
            {
                TimeForNextLife = After(TimeForNextLife, MinutesForLife);
            }
        }
        else if (TimeForNextLife > After(Now, MinutesForLife))
        {
            // The clock has been set back.
            TimeForNextLife = After(Now, MinutesForLife);
        }
    }
}
