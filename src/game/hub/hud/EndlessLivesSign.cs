/*
 * Each frame it compares the whole minutes of free lives left with those last shown, and only on a
 * change switches between the timer and the usual parts.
 */
namespace Zimbler.Hub;

/// <summary>On a counter of lives: while falls are free, it says how much longer in place of the number.</summary>
public sealed class EndlessLivesSign : Component, IWritesTexts
{
    [Authored] private SceneObject[] m_Usual = [];
    [Authored] private CountdownTimer m_TimeLeft = null!;

    /// <summary>
    /// Null means that falls are not free. As it starts out null, the parts keep their authored
    /// state until free time first begins.
    /// </summary>
    private long? m_MinutesShown;

    public void WriteTexts() => m_TimeLeft.SetTime(new TimeSpan(Math.Max(0, LivesManager.Instance.InfiniteLivesTimeRemaining)));

    protected override void OnEnable() => OnFrame();

    protected override void OnFrame()
    {
        LivesManager lives = LivesManager.Instance;
        // Whole minutes: 90 seconds left give 1 and 30 give 0, which still shows the timer.
        long? minutes = lives.InfiniteLivesActive ? lives.InfiniteLivesTimeRemaining / TimeSpan.TicksPerMinute : null;
        if (m_MinutesShown == minutes)
        {
            return;
        }

        m_MinutesShown = minutes;
        m_TimeLeft.SceneObject.SetActive(minutes != null);
        foreach (SceneObject part in m_Usual)
        {
            part.SetActive(minutes == null);
        }

        WriteTexts();
    }
}
