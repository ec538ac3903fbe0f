namespace Zimbler.Lifecycle;

// Gameplay reaches the level HUD only through here; what is set while there is none is kept for the next.
public sealed partial class GameController
{
    private DefaultHudValues m_DefaultHudValues = DefaultHudValues.Default;

    public void StartLevelHUD()
    {
    }

    public void HudSetScore(int score) => m_DefaultHudValues.Score = score;

    public void HudSetCoin(int coins) => m_DefaultHudValues.Coins = coins;

    public void HudSetSpeed(int level) => m_DefaultHudValues.Combo = level;

    public void HudSetMultiplier(int level) => m_DefaultHudValues.Multiplier = level;

    public void HudSetMaxMultiplierShown(int level) => m_DefaultHudValues.MaxMultiplierLevelShown = level;

    public record struct DefaultHudValues(int Score, int Combo, int Coins, int Multiplier, int MaxMultiplierLevelShown)
    {
        public static DefaultHudValues Default => new() { MaxMultiplierLevelShown = 4 };
    }
}
