namespace Zimbler.Lifecycle;

/// <summary>The page of the score, in the colour of the multiplier with which the run ended. It stays when its step is over.</summary>
public sealed class UIScoreSummaryPanel : LevelSummaryUIPanel
{
    [Authored] private Counter m_ScoreCounter = null!;
    [Authored] private CanvasImage m_BackgroundScore = null!;

    /// <summary>From level 2 of the speed meter on.</summary>
    [Authored] private Colour[] m_MultiplierColors = [];
    [Authored] private Animator m_ScoreAnimator = null!;
    [Authored] private float m_TotalStateTime;
    [Authored] private float m_ScoreCounterTime;

    public Counter ScoreCounter => m_ScoreCounter;

    public Animator ScoreAnimator => m_ScoreAnimator;

    public float TotalStateTime => m_TotalStateTime;

    public float ScoreCountTime => m_ScoreCounterTime;

    public override void Enter()
    {
        base.Enter();
        m_BackgroundScore.Colour = MultiplierHUD.ColourOf(PlayerController.Instance.ScoreManager.SpeedMeterLevel, m_MultiplierColors);
        m_ScoreCounter.Begin();
    }

    public override void Skip()
    {
        base.Skip();
        m_ScoreCounter.Skip();
    }

    public override void Exit()
    {
    }
}
