/*
 * Keeps one boost's state in saved fields, stored in declaration order; each setter marks
 * GameProgress dirty, even when the value is unchanged.
 */
namespace Zimbler.Data;

/// <summary>The player's stock of one boost.</summary>
[Version(0, 0, 2)]
public sealed class BoostUserData : ProgressRecord
{
    [Saved, Version(0, 0, 1)] private bool m_Unlocked;
    [Saved, Version(0, 0, 1)] private int m_Quantity;
    /// <summary>
    /// Added at 0.0.2 and declared last, so the two older fields keep their places.
    /// </summary>
    [Saved, Version(0, 0, 2)] private long m_LastUsedTime;

    public bool Unlocked
    {
        get => m_Unlocked;
        set => Set(ref m_Unlocked, value);
    }

    public int Quantity
    {
        get => m_Quantity;
        set => Set(ref m_Quantity, value);
    }

    public long LastUsedTime
    {
        get => m_LastUsedTime;
        set => Set(ref m_LastUsedTime, value);
    }
}
