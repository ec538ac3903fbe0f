namespace Zimbler.Data;

/// <summary>The player's tokens and openings of one replicator colour.</summary>
[Version(0, 0, 3)]
public sealed class ReplicatorUserData : ProgressRecord
{
    [Saved, Lasting, Version(0, 0, 2)] private long m_CountdownStartTime = DateTime.MaxValue.Ticks;
    [Saved, Version(0, 0, 1)] private int m_Tokens;
    [Saved, Lasting, Version(0, 0, 2)] private bool m_CountdownBegun;
    [Saved, Version(0, 0, 3)] private int m_TimesOpened;

    private int m_SpinsOwed;

    public long CountdownStartTime
    {
        get => m_CountdownStartTime;
        set => Set(ref m_CountdownStartTime, value);
    }

    public int Tokens
    {
        get => m_Tokens - m_SpinsOwed;
        set => Set(ref m_Tokens, value + m_SpinsOwed);
    }

    /// <summary>A free spin that has not begun. It is saved as one more token, which is what the next start finds.</summary>
    public bool IsOwedASpin
    {
        get => m_SpinsOwed > 0;
        set => (m_SpinsOwed, Tokens) = (value ? 1 : 0, Tokens);
    }

    public bool CountdownBegun
    {
        get => m_CountdownBegun;
        set => Set(ref m_CountdownBegun, value);
    }

    public int TimesOpened
    {
        get => m_TimesOpened;
        set => Set(ref m_TimesOpened, value);
    }

    public override void Reset()
    {
        m_SpinsOwed = 0;
        base.Reset();
    }
}
