/*
 * Copies the run's coins, finds and lives into labels when a RunPopup shows. Show refreshes
 * everything, and ShowLives only the lives, which ContinuePopup repeats in each fixed step because
 * they can come back while it waits.
 */
namespace Zimbler.Lifecycle;

/// <summary>What the run has gathered so far, and the lives that are left.</summary>
public sealed class RunCounters : Component
{
    [Authored] private Label m_Coins = null!;
    [Authored] private Label m_Secrets = null!;
    [Authored] private SceneObject m_PanelSecrets = null!;
    [Authored] private Label m_Creatures = null!;
    [Authored] private SceneObject m_PanelCreatures = null!;
    [Authored] private CanvasImage m_ImageCreature = null!;
    [Authored] private Label m_Lifes = null!;

    public void Show()
    {
        GameController game = GameController.Instance;
        LevelField? level = game.CurrentLevelField;
        game.HudSetCoin(game.CoinsCollected);
        m_Coins.SetNumber(game.CoinsCollected);
        // Without a level the total is 0, which hides the panel.
        ShowFound(m_PanelSecrets, m_Secrets, game.SecretRoutesPeristentCount, level?.SecretRoutesInLevel ?? 0);
        ShowFound(m_PanelCreatures, m_Creatures, game.ZimbleBeansPeristentCount, level?.ZimbleBeansInLevel ?? 0);
        // Keeps the present picture when the level, its planet's second currency or that
        // currency's image is missing.
        m_ImageCreature.Sprite = level?.Sector.Planet.CurrencyBType?.UIImage ?? m_ImageCreature.Sprite;
        ShowLives();
    }

    public void ShowLives() => m_Lifes.SetNumber(LivesManager.Instance.NumberOfLives);

    private static void ShowFound(SceneObject panel, Label label, int found, int total)
    {
        panel.SetActive(total > 0);
        label.Text = Texts.OutOf(found, total);
    }
}
