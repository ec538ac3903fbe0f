namespace Zimbler.Lifecycle;

/// <summary>The panel that shows while a level is played. Gameplay reaches it through the <see cref="GameController"/>.</summary>
public sealed partial class LevelHUD : UIPanel
{
    [Authored] private Label m_Score = null!;
    [Authored] private Animator m_ScoreAnimator = null!;
    [Authored] private SpeedDial m_SpeedDial = null!;
    [Authored] private Label m_MultiplierText = null!;
    [Authored] private MultiplierHUD m_MultiplierHUD = null!;
    [Authored] private SkillIcon m_dashCooldown = null!;

    public void SetScore(int score)
    {
        m_Score.SetNumber(score);
        m_ScoreAnimator.SetTrigger("Collect");
    }

    public void SetSpeed(int level) => m_SpeedDial.SetSpeed(level);

    public void IconSkillEnable(bool ready) => m_dashCooldown.Show(ready);

    public void SetMultiplier(int multiplierLevel)
    {
        m_MultiplierText.Text = PlayerController.Instance.ScoreManager.SpeedMeterData.GetMultiplierLevelName(multiplierLevel);
        m_MultiplierHUD.SetMultiplierText();
    }

    public override void OnShow()
    {
        ShowCounters();
        m_MultiplierHUD.SetMultiplierText();
    }
}
