namespace Zimbler.Lifecycle;

/// <summary>Counts the score, and cheers when it is the best so far.</summary>
public sealed class ScoreSummaryState : LevelSummaryState
{
    private bool m_HighScore;

    private UIScoreSummaryPanel Page => (UIScoreSummaryPanel)m_LevelSummaryUIPanel;

    public void SetupScore(int score, bool highScore)
    {
        m_HighScore = highScore;
        Page.ScoreCounter.Setup(0, score, Page.ScoreCountTime, isTotalTime: true, delay: 0f);
    }

    public override void BeginState()
    {
        // Not earlier: a step that is dropped unplayed would go on cheering for later runs.
        Page.ScoreCounter.OnCounterUpdate += PulseScoreCounter;
        Page.ScoreCounter.OnCounterFinished += FinishScoreCounter;
        base.BeginState();
    }

    public override IEnumerator<Wait> StateUpdate() => EndAfter(Page.TotalStateTime);

    public override void EndState()
    {
        base.EndState();
        Page.ScoreCounter.OnCounterUpdate -= PulseScoreCounter;
        Page.ScoreCounter.OnCounterFinished -= FinishScoreCounter;
    }

    private void PulseScoreCounter() => Page.ScoreAnimator.SetTrigger("Pulse");

    private void FinishScoreCounter()
    {
        if (m_HighScore)
        {
            Page.ScoreAnimator.SetTrigger("Counting_Passed");
        }

        Page.ScoreAnimator.SetTrigger("Counting_Finished");
    }
}
