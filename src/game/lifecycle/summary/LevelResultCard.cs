/*
 * Runs one routine each time the card is enabled: it shows 0, waits, counts up to the run's score
 * and then compares it with the high score stored at the level's start.
 */
namespace Zimbler.Lifecycle;

/// <summary>Counts the run's score up on the summary, and cheers when it beats the best one.</summary>
public sealed class LevelResultCard : Component
{
    [Authored] private Label m_Score = null!;
    [Authored] private SceneObject m_NewBest = null!;
    [Authored] private UIAudioSource m_CountSound = null!;
    [Authored] private UIAudioSource m_NewBestSound = null!;
    [Authored] private float m_Delay = 0.7f;
    [Authored] private float m_CountSeconds = 0.8f;

    protected override void OnEnable() => StartRoutine(Count(PlayerController.Instance.ScoreManager));

    private IEnumerator<Wait> Count(ScoreManager scores)
    {
        m_NewBest.SetActive(false);
        m_Score.SetNumber(0);
        yield return Wait.Seconds(m_Delay);
        m_CountSound.Play();
        for (float counted = 0f; counted < 1f; counted += Time.DeltaTime / m_CountSeconds)
        {
            m_Score.SetNumber((int)(scores.LevelScore * counted));
            yield return Wait.NextFrame;
        }

        // The loop ends before it draws the full share, so the exact score is set here.
        m_Score.SetNumber(scores.LevelScore);
        // Equalling the best score does not count as beating it.
        if (scores.LevelScore > scores.LevelHighScore)
        {
            m_NewBest.SetActive(true);
            m_NewBestSound.Play();
        }
    }
}
