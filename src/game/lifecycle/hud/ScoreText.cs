namespace Zimbler.Lifecycle;

/// <summary>One look of a floating score, in the colour of the speed meter's level.</summary>
public sealed class ScoreText : Component
{
    [Authored] private Label m_ScoreText = null!;
    [Authored] private Label m_EventPointText = null!;

    /// <summary>Tells the lock-on tier beside a score.</summary>
    [Authored] private SceneObject m_TierText = null!;
    [Authored] private Colour[] m_MultiplierColors = [];

    public bool IsEventPointType
    {
        get => m_EventPointText.SceneObject.ActiveSelf;
        set
        {
            m_EventPointText.SceneObject.SetActive(value);
            m_ScoreText.SceneObject.SetActive(!value);
            m_TierText.SetActive(!value);
        }
    }

    public string Text => Shown.Text;

    private Label Shown => IsEventPointType ? m_EventPointText : m_ScoreText;

    public void SetPoints(int points)
    {
        Shown.Colour = MultiplierHUD.ColourOf(PlayerController.Instance.ScoreManager.SpeedMeterLevel, m_MultiplierColors);
        Shown.SetNumber(points, "+0");
    }
}
