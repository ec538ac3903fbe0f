/*
 * Shows an outfit's details and fills its bar after a delay. Setup puts the bar at its start and
 * AddToBarXP then gives the target; the order matters, because Setup resets the target. OnFrame
 * counts the delay down, steps the bar and reacts once when it is full. The rarity is kept in a
 * field so that its look can be applied again whenever the object is enabled.
 */
namespace Zimbler.Economy;

/// <summary>An outfit with its rarity, level and score value, and the bar that fills towards its next level.</summary>
public sealed class OutfitLevelupBar : Component
{
    [Authored] private XPBarFill m_Fill = null!;
    [Authored] private Label m_NameText = null!;
    [Authored] private Label m_OutfitRarityText = null!;
    [Authored] private Label? m_LevelText;
    [Authored] private Label? m_ScoreText;
    [Authored] private Animator? m_Animator;
    [Authored] private RewardGlow? m_Glow;
    [Authored] private CanvasImage m_ImageCharacter = null!;

    private float m_ShowDelay;
    private bool m_IsReady;
    /// <summary>
    /// Null until the first Setup, which gives the default glow and no rarity trigger.
    /// </summary>
    private OutfitRarityData.eCostumeRarity? m_Rarity;

    /// <param name="delay">Seconds on the screen before the bar begins to fill.</param>
    public void Setup(CharacterManager.CharacterData outfit, float fill, float delay)
    {
        m_Fill.StartAt(fill);
        (m_ShowDelay, m_Rarity, m_IsReady) = (delay, outfit.Rarity, outfit.ReadyToLevelUp);
        m_NameText.Text = outfit.DisplayName;
        m_OutfitRarityText.Text = outfit.RarityName;
        m_ImageCharacter.Sprite = outfit.SelectionIconSprite;
        m_LevelText?.Text = Texts.Of(LocalisationEnum.OutfitLevel, $"{outfit.Level}");
        m_LevelText?.SceneObject.SetActive(true);
        m_ScoreText?.SetNumber(outfit.CurrentScoreBoost);
        SetRarityData();
    }

    public void AddToBarXP(float target) => m_Fill.AddToBarXP(target);

    public void Skip() => m_Fill.Skip();

    public void SetRarityData()
    {
        RewardGlow.eGlowColours colour = m_Rarity is { } rarity ? RewardGlow.ColourOf(rarity) : RewardGlow.eGlowColours.Default;
        // The trigger is named after the glow colour and not the rarity: an Epic outfit has the
        // colour Exotic and so fires "Rarity_Exotic".
        SetRarityVisuals(m_Rarity != null ? $"Rarity_{colour}" : "", colour);
        m_Animator?.SetTrigger("Enter");
    }

    public void SetRarityVisuals(string trigger, RewardGlow.eGlowColours colour)
    {
        m_Glow?.SetColour(colour);
        // An empty trigger means that only the glow changes.
        if (trigger.Length > 0)
        {
            m_Animator?.SetTrigger(trigger);
        }
    }

    protected override void OnEnable() => SetRarityData();

    protected override void OnFrame()
    {
        // Tested before the step, so a bar that fills up in this frame is noticed in the next one.
        // A bar that starts full is noticed at once, even during the delay.
        if (m_Fill.HasJustFilled())
        {
            m_Animator?.SetTrigger("ProgressBarFull");
            // An outfit that is ready to level up swaps its rarity text for the wardrobe hint and
            // hides its level. The next Setup brings both back.
            if (m_IsReady)
            {
                m_OutfitRarityText.Text = Texts.Of(LocalisationEnum.Wardrobe_Awaits);
                m_LevelText?.SceneObject.SetActive(false);
            }
        }

        // Clamping makes the delay land on exactly 0, which the equality test below depends on.
        m_ShowDelay = MathF.Max(m_ShowDelay - Time.UnscaledDeltaTime, 0f);
        if (m_ShowDelay == 0f)
        {
            m_Fill.Step();
        }
    }
}
