namespace Zimbler.Economy;

/// <summary>Lets the score multiplier climb above the hero's own maximum.</summary>
public sealed class ComboIncrease : BoostBase
{
    [Authored] private int m_MaxMultiplierLevel;

    public int MaxMultiplierLevel => m_MaxMultiplierLevel;
}
