namespace Zimbler.Data;

/// <summary>What the shop knows of the player, and a few values without a better home.</summary>
[Version(0, 0, 6)]
public sealed partial class MiscData : File<MiscData>
{
    public const int MaxFacebookLoginAttempts = 1;

    private const int AveragedDays = 7;

    [Saved, Version(0, 0, 1)] private StorePlayerData m_StorePlayerData = new();
    [Saved, Version(0, 0, 2)] private DailyIntAverager m_WeeklyPlayerMetaAverager = new(AveragedDays);
    [Saved, Version(0, 0, 3)] private long m_StoreFirstSeenTicks;
    [Saved, Version(0, 0, 4)] private string m_LastSilverReplicatorBucket = "";
    [Saved, Version(0, 0, 4)] private string m_LastGoldReplicatorBucket = "";
    [Saved, Version(0, 0, 4)] private string m_LastPrismReplicatorBucket = "";
    [Saved, Version(0, 0, 5)] private int m_PlayerRunningMetaValue;
    [Saved, Version(0, 0, 5)] private long m_LastTimeDeductedRunningValue;
    [Saved, Lasting, Version(0, 0, 6)] private int _facebookLoginRemainingAttempts = MaxFacebookLoginAttempts;

    public MiscData()
        : base("sav06")
    {
        m_StorePlayerData.SetSaveFile(this);
        Providers.AddRange([SaveKeys.LocalCopy(SaveKeys.MiscData), new GameSparksBlob()]);
    }

    public StorePlayerData StorePlayerData => m_StorePlayerData;

    public int PlayerAverageMetaValue => m_WeeklyPlayerMetaAverager.CurrentAverage;

    /// <summary>Midnight (UTC) of the day the shop was first opened.</summary>
    public DateTime StoreFirstSeenTime => new(m_StoreFirstSeenTicks);

    public string LastSilverReplicatorBucket => m_LastSilverReplicatorBucket;

    public string LastGoldReplicatorBucket => m_LastGoldReplicatorBucket;

    public string LastPrismReplicatorBucket => m_LastPrismReplicatorBucket;

    /// <summary>Not worth a save of its own: setting it leaves the file clean.</summary>
    public int FacebookLoginRemainingAttempts
    {
        get => _facebookLoginRemainingAttempts;
        set => _facebookLoginRemainingAttempts = value;
    }

    public void AddMetaValue(int amount)
    {
        m_WeeklyPlayerMetaAverager.Add(amount);
        Set(ref m_PlayerRunningMetaValue, m_PlayerRunningMetaValue + amount);
    }

    public void OnEnterShop()
    {
        if (m_StoreFirstSeenTicks <= 0)
        {
            Set(ref m_StoreFirstSeenTicks, Time.UtcNow.Date.Ticks);
        }

        m_StorePlayerData.HasUnseenOffers = false;
    }

    /// <summary>As <see cref="GameProgress.BringTimesBack"/> does for the ship. The shop's days are counted from a midnight.</summary>
    public void BringTimesBack(long now)
    {
        m_StoreFirstSeenTicks = Math.Min(m_StoreFirstSeenTicks, new DateTime(now).Date.Ticks);
        m_StorePlayerData.BringTimesBack(now);
    }

    public override void Reset()
    {
        base.Reset();
        m_StorePlayerData.SetSaveFile(this);
    }
}
