namespace Zimbler.Economy;

/// <summary>What a worn item can strengthen.</summary>
public enum eOutfitPower
{
    None,
    MagnetTimer,
    DoubleJumpTimer,
    CoinMultiplierTimer,
    TrollcopterTimer,
    InvincibilityTimer,
    ScoreMultiplier,
}
