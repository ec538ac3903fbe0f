namespace Zimbler.Lifecycle;

/// <summary>One look of a floating score, in the colour of the speed meter's level.</summary>
public sealed class ScoreText : Component
{
    [Authored] private Label m_ScoreText = null!;
    [Authored] private Colour[] m_MultiplierColors = [];

    public void SetPoints(int points)
    {
        m_ScoreText.Colour = MultiplierHUD.ColourOf(PlayerController.Instance.ScoreManager.SpeedMeterLevel, m_MultiplierColors);
        m_ScoreText.SetNumber(points, "+0");
    }
}
