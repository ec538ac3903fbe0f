namespace Zimbler.Economy;

/// <summary>One owned outfit on the wardrobe's rail.</summary>
public sealed class CostumeSelectionItem : Component
{
    [Authored] private Animator m_Animator = null!;
    [Authored] private CanvasImage m_ZimbleOutfit = null!;
    [Authored] private RewardGlow m_Glow = null!;

    private bool m_IsSelected;
    private float m_Delay;

    public CharacterManager.CharacterData Character { get; private set; } = null!;

    /// <summary>The outfit's place in the roster.</summary>
    public int Index { get; private set; }

    public void Initialise(CharacterManager.CharacterData outfit, int index)
    {
        (Character, Index, Name) = (outfit, index, outfit.DefaultCostume);
        m_ZimbleOutfit.Sprite = outfit.SelectionIconSprite;
        m_Glow.SetColour(RewardGlow.ColourOf(outfit.Rarity));
    }

    public void ActivateDelay(float seconds) => m_Delay = seconds;

    public void Select() => m_IsSelected = true;

    public void Deselect() => m_IsSelected = false;

    // Told in every frame, because the animator forgets all while an advert hides the wardrobe.
    protected override void OnFrame()
    {
        m_Delay -= Time.UnscaledDeltaTime;
        m_Animator.SetBool("Unlocked", m_Delay <= 0f && Character.Unlocked);
        m_Animator.SetBool("Selected", m_IsSelected);
        m_Animator.SetBool("Upgradeable", Character.ReadyToLevelUp);
        m_Animator.SetBool("New", Character.IsNew);
    }
}
