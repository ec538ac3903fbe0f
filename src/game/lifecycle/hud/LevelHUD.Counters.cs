/*
 * Writes the counters for coins, creatures and secret routes, and decides which of them a level
 * needs. ShowCounters runs when the panel is shown and switches the parts on or off without
 * touching their numbers. The Set methods write the numbers and pulse the matching animator. Coins
 * are passed in by the caller, while the other two counts are read from the GameController, so it
 * must be up to date before SetCreatures or SetSecrets is called.
 */
namespace Zimbler.Lifecycle;

// The coins of this run, and the beans and secret routes that have ever been found in this level.
public sealed partial class LevelHUD
{
    [Authored] private SceneObject m_CollectablesHUD = null!;
    [Authored] private Label m_Coins = null!;
    [Authored] private Animator m_CoinAnimator = null!;
    [Authored] private SceneObject m_PanelCreatures = null!;
    [Authored] private Label m_Creatures = null!;
    [Authored] private Animator m_CreaturesAnimator = null!;
    [Authored] private CanvasImage m_ImageCreature = null!;
    [Authored] private SceneObject m_PanelSecrets = null!;
    [Authored] private Label m_Secrets = null!;
    [Authored] private Animator m_SecretsAnimator = null!;

    private static GameController Game => GameController.Instance;

    public void SetCoins(int coins)
    {
        m_Coins.SetNumber(coins);
        m_CoinAnimator.SetTrigger("Collect");
    }

    public void SetCreatures() =>
        SetFound(m_Creatures, m_CreaturesAnimator, Game.ZimbleBeansPeristentCount, Game.CurrentLevelField?.ZimbleBeansInLevel ?? 0);

    public void SetSecrets() =>
        SetFound(m_Secrets, m_SecretsAnimator, Game.SecretRoutesPeristentCount, Game.CurrentLevelField?.SecretRoutesInLevel ?? 0);

    /// <summary>
    /// Both found-counters share this, so they look and pulse alike. Without a current level the
    /// total is 0.
    /// </summary>
    private static void SetFound(Label label, Animator pulse, int found, int total)
    {
        label.Text = Texts.OutOf(found, total);
        pulse.SetTrigger("Collect");
    }

    private void ShowCounters()
    {
        LevelField? level = Game.CurrentLevelField;
        m_CollectablesHUD.SetActive(!LevelManager.Instance.IsSpecialLevel(level));
        // Hidden for a total of 0 and also without a level, since a comparison with null is false.
        m_PanelCreatures.SetActive(level?.ZimbleBeansInLevel > 0);
        m_PanelSecrets.SetActive(level?.SecretRoutesInLevel > 0);
        m_ImageCreature.Sprite = level?.Sector.Planet.CurrencyBType?.UIImage;
    }
}
