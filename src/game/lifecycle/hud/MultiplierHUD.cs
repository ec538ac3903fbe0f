namespace Zimbler.Lifecycle;

/// <summary>The badge that shows the speed meter's level from level 2 on, and jumps when it changes.</summary>
public sealed class MultiplierHUD : Component
{
    private const int FirstLevel = 2;

    /// <summary>The number changes at the top of the jump.</summary>
    private const float LabelDelay = 0.15f;

    [Authored] private Label m_TextMultiplier = null!;
    [Authored] private Colour[] m_MultiplierColors = [];
    [Authored] private CanvasImage m_MultiplierImage = null!;
    [Authored] private Animator m_MultiplierAnimator = null!;

    private int m_Level;

    /// <summary>A dash lifts the meter past the end of the table; it then keeps the last colour.</summary>
    public static Colour ColourOf(int level, Colour[] fromLevelTwo) =>
        level < FirstLevel || fromLevelTwo.Length == 0 ? Colour.White : fromLevelTwo[Math.Min(level - FirstLevel, fromLevelTwo.Length - 1)];

    public void SetOffMultiplier() => m_MultiplierAnimator.SetBool("On", false);

    public void SetOnMultiplier() => m_MultiplierAnimator.SetBool("On", true);

    public void SetMultiplierText()
    {
        int level = PlayerController.Instance.ScoreManager.SpeedMeterLevel;
        if (level < FirstLevel || !SceneObject.ActiveInHierarchy)
        {
            return;
        }

        m_Level = level;
        m_MultiplierImage.Colour = ColourOf(level, m_MultiplierColors);
        if (m_MultiplierAnimator.GetBool("On"))
        {
            m_MultiplierAnimator.SetTrigger("Apply");
            Invoke(nameof(WriteLevel), LabelDelay);
        }
        else
        {
            SetOnMultiplier();
            WriteLevel();
        }
    }

    [Callable]
    private void WriteLevel() => m_TextMultiplier.SetNumber(m_Level, "0'X'");
}
