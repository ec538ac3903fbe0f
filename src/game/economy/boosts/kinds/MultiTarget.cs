namespace Zimbler.Economy;

/// <summary>Locks several targets at once.</summary>
public sealed class MultiTarget : BoostBase
{
    [Authored] private int m_MaxLockOns;

    public int MaxLockOns => m_MaxLockOns;
}
