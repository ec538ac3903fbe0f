namespace Zimbler.Lifecycle;

// Gameplay reaches the level HUD only through here. Every value is also kept, so that each new HUD opens with the present ones.
public sealed partial class GameController
{
    private DefaultHudValues m_DefaultHudValues = DefaultHudValues.Default;
    private LevelHUD? m_LevelHUD;

    /// <summary>Nothing once it has left the stack, although its pooled instance lives on.</summary>
    public LevelHUD? LevelHUD => m_LevelHUD != null && m_LevelHUD.OnStack ? m_LevelHUD : null;

    /// <summary>Nothing but hints lies over it.</summary>
    private bool HudIsInFront => LevelHUD is { } hud && UIManager.Instance.FrontPanel == hud;

    public void StartLevelHUD()
    {
        m_LevelHUD = UIManager.Instance.Push<LevelHUD>();
        LevelHUD?.SetupMultiplierMeter(Hero.ScoreManager.SpeedMeterData);
        HudSetScore(m_DefaultHudValues.Score);
        HudSetCoin(m_DefaultHudValues.Coins);
        HudSetSecrets();
        HudSetCreatures(m_DefaultHudValues.Creatures);
        HudSetSpeed(m_DefaultHudValues.Combo);
        HudSetMultiplier(m_DefaultHudValues.Multiplier);
        HudSetMaxMultiplierShown(m_DefaultHudValues.MaxMultiplierLevelShown);

        // After a death the strip shows again what the checkpoint has kept.
        LevelHUD?.ShowEventCurrency(EventCCurrencyCollected);
        LevelHUD?.ShowZimbleBeans(ZimbleBeansCollected);
        LevelHUD?.ShowCharacters(CharactersCollected);
    }

    public void HudSetScore(int score)
    {
        m_DefaultHudValues.Score = score;
        LevelHUD?.SetScore(score);
    }

    public void HudSetCoin(int coins)
    {
        m_DefaultHudValues.Coins = coins;
        LevelHUD?.SetCoins(coins);
    }

    public void HudSetCreatures(int beans)
    {
        m_DefaultHudValues.Creatures = beans;
        LevelHUD?.SetCreatures();
    }

    public void HudSetSecrets() => LevelHUD?.SetSecrets();

    public void HudSetSpeed(int level)
    {
        m_DefaultHudValues.Combo = level;
        LevelHUD?.SetSpeed(level);
    }

    public void HudSetMultiplier(int level)
    {
        if (level >= 0)
        {
            m_DefaultHudValues.Multiplier = level;
            LevelHUD?.SetMultiplier(level);
        }
    }

    public void HudSetMaxMultiplierShown(int level)
    {
        m_DefaultHudValues.MaxMultiplierLevelShown = level;
        LevelHUD?.SetMaxMultiplierLevelShown(level);
    }

    public void HUDShowEventToast(EventBase liveEvent) => LevelHUD?.ShowEventToast(liveEvent);

    public void HUDShowEventToast(EventBase liveEvent, int toastIndex) => LevelHUD?.ShowEventToast(liveEvent, toastIndex);

    public void HUDShowQuestToast() => LevelHUD?.ShowQuestToast();

    public void HideLevelHUDCollectables() => LevelHUD?.HideCollectables();

    /// <summary>Also reaches a HUD that waits in its pool.</summary>
    private void ResetBankedStrip()
    {
        if (m_LevelHUD != null)
        {
            m_LevelHUD.ResetBankedCollectables();
        }
    }

    public record struct DefaultHudValues(
        int Score, int Combo, int Coins, int Creatures, ScoreComboBar.eState ComboBarState, int Multiplier, int MaxMultiplierLevelShown)
    {
        public static DefaultHudValues Default => new() { MaxMultiplierLevelShown = 4 };
    }
}
