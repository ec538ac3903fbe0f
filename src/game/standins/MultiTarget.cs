namespace Zimbler.StandIns;

/// <summary>Stands in for the boost that locks several targets at once.</summary>
public sealed class MultiTarget : BoostBase
{
    public int MaxLockOns => 3;
}
