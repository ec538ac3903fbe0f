namespace Zimbler.StandIns;

/// <summary>Stands in for the boost that lets the multiplier climb higher.</summary>
public sealed class ComboIncrease : BoostBase
{
    public int MaxMultiplierLevel => 0;
}
